import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import styles from './BetConfirmation.module.css';

/** What an order bets on, a line for each row. */
export const CheckedBars = ({ order }: { readonly order: PrepareOrder }) => {
  const { bettingPlayMode, rowCheckedBarList } = order;
  return (
    <ul className={styles.bars}>
      {rowCheckedBarList.map(({ rowName, checkedBars }) => (
        <li key={rowName}>
          {bettingPlayMode.includes(rowName) ? bettingPlayMode : `${bettingPlayMode}-${rowName}`}(
          <b>{checkedBars}</b>)
        </li>
      ))}
    </ul>
  );
};
