import styles from './Tips.module.css';

interface Props {
  readonly title: string;
  readonly lines: readonly string[];
  readonly isWarning?: boolean;
}

/** Hints above or below a form. */
export const Tips = ({ title, lines, isWarning = false }: Props) => (
  <section className={isWarning ? `${styles.tips} ${styles.warning}` : styles.tips}>
    <h2>{title}</h2>
    {lines.map((line) => (
      <p key={line}>{line}</p>
    ))}
  </section>
);
