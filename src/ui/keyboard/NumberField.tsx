import {
  type ComponentProps,
  type FocusEvent,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { openLayer } from '../../navigation/layers';
import { showToast } from '../dialog/showToast';
import { TextField } from '../form/TextField';
import { acceptNumber, addText, deleteOne, type EditingValue, readPasted } from './EditingValue';
import { NumberKeyboard } from './NumberKeyboard';

interface Props
  extends Pick<
    ComponentProps<typeof TextField>,
    | 'hint'
    | 'value'
    | 'onBlur'
    | 'onChange'
    | 'fault'
    | 'icon'
    | 'label'
    | 'end'
    | 'className'
    | 'disabled'
    | 'aria-label'
  > {
  /** Lets the page focus the field, which opens the keyboard. */
  readonly ref?: Ref<Pick<HTMLInputElement, 'focus'>>;
  /** Accepts an amount with up to two decimals. Without it the field accepts whole numbers. */
  readonly hasDecimals?: boolean;
  readonly maxLength?: number;
  /** Shown after typing or pasting something else than a number. */
  readonly refusal?: string;
  /** The line above the keys, by default the hint. */
  readonly caption?: string;
  /** Called when a tap focuses the field, but not when the focus returns from a dialog or another window. */
  readonly onEnter?: () => void;
  /** Called after "完成" or Enter. */
  readonly onSubmit?: (digits: string) => void;
}

interface OpenKeyboard {
  readonly host: HTMLElement;
  readonly motion: 'in' | 'out' | 'none';
}

const isNumberField = (target: EventTarget | null) =>
  target instanceof HTMLInputElement && target.inputMode === 'none';

/** A field for a number that opens the client's own keyboard instead of the system's. */
export const NumberField = ({
  ref,
  value,
  onChange,
  hasDecimals = false,
  maxLength = hasDecimals ? 11 : 8,
  caption,
  refusal = '',
  onEnter,
  onSubmit,
  ...rest
}: Props) => {
  const field = useRef<HTMLInputElement>(null);
  const [keyboard, setKeyboard] = useState<OpenKeyboard>();
  const isOpen = keyboard !== undefined && keyboard.motion !== 'out';

  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }));
  useEffect(() => (isOpen ? openLayer(() => field.current?.blur()) : undefined), [isOpen]);

  const open = (event: FocusEvent<HTMLInputElement>) => {
    if (isOpen) return;
    // Everything outside an open dialog is inert, so the keyboard is rendered inside.
    const host = event.currentTarget.closest('dialog') ?? document.body;
    setKeyboard({ host, motion: isNumberField(event.relatedTarget) ? 'none' : 'in' });
  };

  const close = (event: FocusEvent<HTMLInputElement>) => {
    const isOnlyWindowLeft = document.activeElement === event.currentTarget;
    if (!keyboard || isOnlyWindowLeft) return;
    setKeyboard(isNumberField(event.relatedTarget) ? undefined : { ...keyboard, motion: 'out' });
  };

  const change = (text: string) => {
    const input = field.current;
    const accepted = acceptNumber(text, hasDecimals);
    if (accepted === undefined) showToast(refusal);
    const next = accepted ?? value;
    if (input && next !== text) {
      // Keeps the caret before the same digit.
      const caret = next.length - text.length + (input.selectionStart ?? text.length);
      input.value = next;
      input.setSelectionRange(caret, caret);
    }
    if (next !== value) onChange(next);
  };

  const edit = (apply: (now: EditingValue) => EditingValue) => {
    const input = field.current;
    // The keyboard can be touched until it has slid out.
    if (!input || !isOpen) return;
    const text = input.value;
    const next = apply({
      text,
      start: input.selectionStart ?? text.length,
      end: input.selectionEnd ?? text.length,
    });
    input.setRangeText(next.text, 0, text.length);
    input.setSelectionRange(next.start, next.end);
    input.dispatchEvent(new Event('input', { bubbles: true }));
  };

  const submit = () => {
    field.current?.blur();
    onSubmit?.(value);
  };

  return (
    <>
      <TextField
        {...rest}
        ref={field}
        isFigure
        autoComplete="off"
        inputMode="none"
        maxLength={maxLength}
        // Space between the field and the keyboard. A page with content below the field sets --below-field.
        style={{ scrollMarginBottom: 'var(--below-field, 0.24rem)' }}
        value={value}
        onBlur={(event) => {
          close(event);
          rest.onBlur?.(event);
        }}
        onChange={change}
        onFocus={open}
        onKeyDown={(event) => {
          if (event.key !== 'Enter' && event.key !== 'Escape') return;
          event.preventDefault();
          if (event.key === 'Enter') submit();
          else event.currentTarget.blur();
        }}
        onMouseDown={() => document.activeElement !== field.current && onEnter?.()}
        onPaste={(event) => {
          event.preventDefault();
          const pasted = readPasted(event.clipboardData.getData('text/plain'), hasDecimals);
          if (pasted) edit((now) => addText(now, pasted, maxLength));
          else showToast(refusal);
        }}
      />
      {keyboard &&
        createPortal(
          <NumberKeyboard
            {...keyboard}
            caption={caption ?? rest.hint}
            hasPoint={hasDecimals}
            onDelete={() => edit(deleteOne)}
            onDigit={(digit) => edit((now) => addText(now, digit, maxLength))}
            onDone={submit}
            onGone={() => setKeyboard(undefined)}
          />,
          keyboard.host,
        )}
    </>
  );
};
