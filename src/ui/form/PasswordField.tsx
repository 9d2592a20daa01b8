import { type ComponentProps, useState } from 'react';
import { Icon } from '../Icon';
import { iconLock } from '../icons/account';
import { iconEye, iconEyeClosed } from '../icons/common';
import styles from './PasswordField.module.css';
import { TextField } from './TextField';

/** A password that can be looked at while it is typed. */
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
          // The field keeps the focus and the keyboard stays.
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => setIsShown(!isShown)}
        >
          <Icon path={isShown ? iconEye : iconEyeClosed} />
        </button>
      }
    />
  );
};
