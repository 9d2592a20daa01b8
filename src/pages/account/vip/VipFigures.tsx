import type { ReactNode } from 'react';
import styles from './VipFigures.module.css';

interface Props {
  /** The claim button. */
  readonly children: ReactNode;
  readonly figures: readonly { readonly name: string; readonly value: string }[];
}

/** The member's figures, two in a line, above the claim button. */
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
