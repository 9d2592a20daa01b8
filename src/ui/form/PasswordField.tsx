import { type ComponentProps, useState } from 'react';
import { Icon } from '../Icon';
import { iconLock } from '../icons/account';
import { iconEye, iconEyeClosed } from '../icons/common';
import styles from './PasswordField.module.css';
import { TextField } from './TextField';

/** A password field with a button that shows the text. */
export const PasswordField = (field: ComponentProps<typeof TextField>) => {
  const [isShown, setIsShown] = useState(false);
  return (
    <TextField
      icon={iconLock}
      autoCapitalize="none"
      spellCheck={false}
      {...field}
      type={isShown ? 'text' : 'password'}
      end={
        <button
          type="button"
          aria-label="显示密码"
          aria-pressed={isShown}
          className={styles.eye}
          // Keeps the focus in the field, so that the keyboard stays open.
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => setIsShown(!isShown)}
        >
          <Icon path={isShown ? iconEye : iconEyeClosed} />
        </button>
      }
    />
  );
};
