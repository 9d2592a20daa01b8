import { copyText } from '../copyText';
import styles from './CopyLink.module.css';

/** A link that copies a text. */
export const CopyLink = ({ text }: { readonly text: string }) => (
  <button type="button" className={styles.copy} onClick={() => copyText(text)}>
    复制
  </button>
);
