import styles from './Placeholders.module.css';

/** Replaces an empty list. */
export const NoRecordPage = ({ text }: { readonly text: string }) => (
  <p className={styles.noRecord}>{text}</p>
);
