import type { ReactNode } from 'react';
import styles from './VipFigures.module.css';

interface Props {
  /** The button that pays out what waits. */
  readonly children: ReactNode;
  readonly figures: readonly { readonly name: string; readonly value: string }[];
}

/** What a member has reached, two figures in a line, and what can be claimed for it. */
export const VipFigures = ({ figures, children }: Props) => (
  <section className={styles.place}>
    <dl className={styles.figures}>
      {figures.map(({ name, value }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the server's names can be the same.
        <div key={index}>
          <dt>{name}</dt>
          <dd>{value || '--'}</dd>
        </div>
      ))}
    </dl>
    {children}
  </section>
);
