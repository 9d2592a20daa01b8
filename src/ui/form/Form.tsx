import type { FormEvent, ReactNode } from 'react';
import { flushSync } from 'react-dom';
import styles from './Form.module.css';

interface Props {
  /** Called by the main button and by the keyboard's enter key. */
  readonly onSubmit: () => void;
  readonly children: ReactNode;
}

/** A column of fields. After a failed submission, the first invalid field gets the focus. */
export const Form = ({ onSubmit, children }: Props) => {
  const submit = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    // Phones open the keyboard only if the focus is set while handling the tap.
    flushSync(onSubmit);
    event.currentTarget.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
  };
  return (
    <form noValidate className={styles.form} onSubmit={submit}>
      {children}
    </form>
  );
};
