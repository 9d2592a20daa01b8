import type { ReactNode } from 'react';
import styles from './Lines.module.css';

/** A group of related rows, separated from those above. */
export const LineSection = ({ children }: { readonly children: ReactNode }) => (
  <section className={styles.section}>{children}</section>
);
