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
  /** For a page that leads back to the field; focusing it opens the keyboard. */
  readonly ref?: Ref<Pick<HTMLInputElement, 'focus'>>;
  /** An amount with up to two decimals in place of a whole number; what it holds can be read as money, or is empty. */
  readonly hasDecimals?: boolean;
  readonly maxLength?: number;
  /** Told to who types or pastes something that would leave no number. */
  readonly refusal?: string;
  /** The line above the keys, if it says more than the hint. */
  readonly caption?: string;
  /** A tap has just entered the field. Not called when the focus comes back to it, from a dialog or another window. */
  readonly onEnter?: () => void;
  /** "完成" was pressed, or the enter key of a real keyboard. */
  readonly onSubmit?: (digits: string) => void;
}

interface OpenKeyboard {
  readonly host: HTMLElement;
  readonly motion: 'in' | 'out' | 'none';
}

const isNumberField = (target: EventTarget | null) =>
  target instanceof HTMLInputElement && target.inputMode === 'none';

/** A field for a number, served by the client's own keyboard in place of the system's. */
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
    // All that lies outside an open dialog can't be touched, so the keyboard has to lie inside.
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
      // What stands behind the caret stays there.
      const caret = next.length - text.length + (input.selectionStart ?? text.length);
      input.value = next;
      input.setSelectionRange(caret, caret);
    }
    if (next !== value) onChange(next);
  };

  const edit = (apply: (now: EditingValue) => EditingValue) => {
    const input = field.current;
    // A leaving keyboard can still be touched.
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
        // The room that stays between the field and the keyboard; whoever has more to keep in view there sets it.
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
