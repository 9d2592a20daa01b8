import { OTPInput } from 'input-otp';
import { type ClipboardEvent, useRef } from 'react';
import { canReadClipboard, readClipboard } from '../../device/clipboard';
import { useObservable } from '../../store/useObservable';
import { copyText } from '../copyText';
import { showPopupMenu } from '../dialog/showPopupMenu';
import { showToast } from '../dialog/showToast';
import { keepDigits } from '../keyboard/EditingValue';
import { useLongPress } from '../useLongPress';
import styles from './QyPasswordInputTextField.module.css';

interface Props {
  readonly label: string;
  readonly value: string;
  /** Hears every change, also while the boxes are not all filled. */
  readonly onChange: (text: string) => void;
  /** Called each time a change leaves all boxes filled. */
  readonly onComplete?: (text: string) => void;
  readonly length?: number;
  readonly type?: 'BOXES' | 'SEGMENTED';
  readonly obscureText?: boolean;
  /** Whether typing can begin without a tap. */
  readonly autoFocus?: boolean;
}

/** A row of boxes for a code or a password of digits, over one real field that is itself not painted. */
export const QyPasswordInputTextField = ({
  label,
  value,
  onChange,
  onComplete,
  length = 6,
  type = 'BOXES',
  obscureText = false,
  autoFocus = true,
}: Props) => {
  const field = useRef<HTMLInputElement>(null);

  const change = (text: string) => {
    const digits = keepDigits(text);
    if (digits === value) return;
    onChange(digits);
    if (digits.length < length) return;
    field.current?.blur();
    onComplete?.(digits);
  };

  /** Whoever comes back to a full row has another code to type: the whole of the old one gives way. */
  const selectFull = () => {
    if (value.length === length) setTimeout(() => field.current?.select());
  };

  const copyAll = (event: ClipboardEvent) => {
    event.preventDefault();
    if (obscureText || !value) return;
    event.clipboardData.setData('text/plain', value);
    showToast('复制成功');
  };

  const paste = async () => {
    try {
      const digits = keepDigits(await readClipboard()).slice(0, length);
      if (digits) change(digits);
    } catch {
      // The phone's own menu comes from now on.
      showToast('粘贴失败，请重试');
    }
  };

  const openMenu = (anchor: Element) =>
    showPopupMenu({
      anchor,
      items: value && !obscureText ? ['复制', '粘贴'] : ['粘贴'],
      onClickMenu: (item) => (item === '复制' ? copyText(value) : paste()),
    });
  const hasMenu = useObservable(canReadClipboard);
  const longPress = useLongPress(openMenu);

  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the field is in OTPInput.
    <label
      className={styles.boxes}
      data-menu={hasMenu}
      onMouseDown={(event) => {
        // The first of two taps brings the focus; without it the other one was meant for something else.
        if (!hasMenu || event.detail !== 2 || document.activeElement !== field.current) return;
        event.preventDefault();
        openMenu(event.currentTarget);
      }}
      {...(hasMenu && longPress)}
    >
      <OTPInput
        ref={field}
        aria-label={label}
        // Browsers fill the login password into other password fields, but not into those for a code.
        autoComplete="one-time-code"
        autoFocus={autoFocus}
        containerClassName={styles.field ?? ''}
        inputMode="numeric"
        maxLength={length}
        noScriptCSSFallback={null}
        onChange={change}
        onCopy={copyAll}
        onFocus={selectFull}
        pasteTransformer={keepDigits}
        pushPasswordManagerStrategy="none"
        type={obscureText ? 'password' : 'text'}
        value={value}
        render={({ slots, isFocused }) => (
          <div aria-hidden="true" className={styles[type]}>
            {slots.map(({ char, isActive }, index) => (
              <span
                // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
                key={index}
                className={styles.box}
                data-next={isFocused ? isActive : index === value.length}
              >
                {char !== null && obscureText ? '*' : char}
              </span>
            ))}
          </div>
        )}
      />
    </label>
  );
};
