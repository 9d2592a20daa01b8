import type { FormEvent, ReactNode } from 'react';
import { flushSync } from 'react-dom';
import styles from './Form.module.css';

interface Props {
  /** Called by the main button and by the keyboard's own key alike. */
  readonly onSubmit: () => void;
  readonly children: ReactNode;
}

/** Fields one below the other. After an attempt to send, the first one with a fault takes the focus. */
export const Form = ({ onSubmit, children }: Props) => {
  const submit = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    // Phones open the keyboard only for a focus that is set while the press is handled.
    flushSync(onSubmit);
    event.currentTarget.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
  };
  return (
    <form noValidate className={styles.form} onSubmit={submit}>
      {children}
    </form>
  );
};
