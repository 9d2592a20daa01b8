import type { ReactNode } from 'react';
import { CopyLink } from './CopyLink';
import styles from './Lines.module.css';

interface Props {
  readonly label: ReactNode;
  readonly content: ReactNode;
  /** The text that "复制" copies. Without it there is no such link. */
  readonly copyText?: string | undefined;
  /** Emphasises the main figure of the page. */
  readonly isLead?: boolean;
}

/** A label and its value, for detail pages. */
export const LineInfo = ({ label, content, copyText, isLead = false }: Props) => (
  <div className={styles.info}>
    <span className={styles.label}>{label}</span>
    <div className={isLead ? `${styles.content} ${styles.lead}` : styles.content}>{content}</div>
    {copyText !== undefined && <CopyLink text={copyText} />}
  </div>
);
