import type { Money } from '../../../domain/money/Money';
import styles from './Forms.module.css';

/** A large amount of money. */
export const ShowPacketMoney = ({ money }: { readonly money: Money }) => (
  <p className={styles.money}>
    <small>¥</small>
    {money.amount}
  </p>
);
