import type { ComponentProps } from 'react';
import { Icon } from '../Icon';
import { iconRefresh } from '../icons/common';
import type { Load } from '../useLoad';
import styles from './CaptchaField.module.css';
import { TextField } from './TextField';

interface Props extends ComponentProps<typeof TextField> {
  /** The result of `useShared(captcha)`. */
  readonly captcha: Load<string>;
}

/** A field for a picture code. Tapping the picture loads a new one. */
export const CaptchaField = ({ captcha, ...field }: Props) => {
  const { value: picture, error, isLoading, reload } = captcha;
  const hasFailed = error !== undefined;
  return (
    <div className={styles.row} data-high={Boolean(field.icon)}>
      <TextField autoCapitalize="none" autoComplete="off" spellCheck={false} {...field} />
      <button
        type="button"
        aria-label="刷新验证码"
        aria-busy={isLoading}
        className={styles.picture}
        onClick={reload}
      >
        {picture && <img src={picture} alt="" data-old={isLoading || hasFailed} />}
        {hasFailed && <Icon path={iconRefresh} size={84} />}
      </button>
    </div>
  );
};
