import type { Money } from '../../../domain/money/Money';
import styles from './Forms.module.css';

/** The amount that a page is about. */
export const ShowPacketMoney = ({ money }: { readonly money: Money }) => (
  <p className={styles.money}>
    <small>¥</small>
    {money.amount}
  </p>
);
