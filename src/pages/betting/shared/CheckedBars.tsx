import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import styles from './BetConfirmation.module.css';

/** Lists what an order bets on: the selected positions, if there are any, and the bars of each row. */
export const CheckedBars = ({ order }: { readonly order: PrepareOrder }) => {
  const { bettingPlayMode, playModeTitle = bettingPlayMode } = order;
  const { bettingContent, rowCheckedBarList } = order;
  // "(十位,个位)1,2" has selected positions.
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
          {playModeTitle.includes(rowName) ? playModeTitle : `${playModeTitle}-${rowName}`}(
          <b>{checkedBars}</b>)
        </li>
      ))}
    </ul>
  );
};
