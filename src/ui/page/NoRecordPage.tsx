import styles from './Placeholders.module.css';

/** Stands where a list has no rows. */
export const NoRecordPage = ({ text }: { readonly text: string }) => (
  <p className={styles.noRecord}>{text}</p>
);
