import { type ComponentProps, useState } from 'react';
import { Icon } from '../../ui/Icon';
import { iconLock } from '../../ui/icons/account';
import { iconEye, iconEyeClosed } from '../../ui/icons/common';
import { TextField } from '../../ui/TextField';
import styles from './PasswordField.module.css';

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
