import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import styles from './BetConfirmation.module.css';

/** What an order bets on: a line for the places that its numbers are to come out at, and one for each row. */
export const CheckedBars = ({ order }: { readonly order: PrepareOrder }) => {
  const { bettingPlayMode, bettingContent, rowCheckedBarList } = order;
  // "(十位,个位)1,2" bets on chosen positions.
  const [, positions] = /^\((.*?)\)/.exec(bettingContent) ?? [];
  return (
    <ul className={styles.bars}>
      {positions && (
        <li>
          位置(<b>{positions}</b>)
        </li>
      )}
      {rowCheckedBarList.map(({ rowName, checkedBars }) => (
        <li key={rowName}>
          {bettingPlayMode.includes(rowName) ? bettingPlayMode : `${bettingPlayMode}-${rowName}`}(
          <b>{checkedBars}</b>)
        </li>
      ))}
    </ul>
  );
};
