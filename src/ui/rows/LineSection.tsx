import type { ReactNode } from 'react';
import styles from './Lines.module.css';

/** Rows that belong together, set off from what stands above them. */
export const LineSection = ({ children }: { readonly children: ReactNode }) => (
  <section className={styles.section}>{children}</section>
);
