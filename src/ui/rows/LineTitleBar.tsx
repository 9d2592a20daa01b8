import styles from './Lines.module.css';

/** The title of a group of rows. */
export const LineTitleBar = ({ title }: { readonly title: string }) => (
  <h2 className={styles.title}>{title}</h2>
);
