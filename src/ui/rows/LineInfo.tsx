import type { ReactNode } from 'react';
import { CopyLink } from './CopyLink';
import styles from './Lines.module.css';

interface Props {
  readonly label: ReactNode;
  readonly content: ReactNode;
  /** What the link "复制" puts on the clipboard; there is no link without it. */
  readonly copyText?: string | undefined;
  /** The one figure that the page is about. */
  readonly isLead?: boolean;
}

/** A label and its value, on the pages that show one thing in full. */
export const LineInfo = ({ label, content, copyText, isLead = false }: Props) => (
  <div className={styles.info}>
    <span className={styles.label}>{label}</span>
    <div className={isLead ? `${styles.content} ${styles.lead}` : styles.content}>{content}</div>
    {copyText !== undefined && <CopyLink text={copyText} />}
  </div>
);
