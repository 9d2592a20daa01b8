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
  /** Called with every change, complete or not. */
  readonly onChange: (text: string) => void;
  /** Called after each change that fills the last box. */
  readonly onComplete?: (text: string) => void;
  readonly length?: number;
  readonly type?: 'BOXES' | 'SEGMENTED';
  readonly obscureText?: boolean;
  /** Focuses the field at once. */
  readonly autoFocus?: boolean;
}

/** A row of boxes for digits, above one invisible input. */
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

  /** Selects a complete code at the next focus, so that typing replaces it. */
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
      // From now on, the phone's own menu opens.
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
        // The first tap of a double tap sets the focus. If it didn't, the double tap wasn't meant for this field.
        if (!hasMenu || event.detail !== 2 || document.activeElement !== field.current) return;
        event.preventDefault();
        openMenu(event.currentTarget);
      }}
      {...(hasMenu && longPress)}
    >
      <OTPInput
        ref={field}
        aria-label={label}
        // Prevents browsers from filling in the login password.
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
                // biome-ignore lint/suspicious/noArrayIndexKey: boxes are identified by their place.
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
