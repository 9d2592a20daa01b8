import type { CSSProperties } from 'react';
import { Virtualizer } from 'virtua';
import type { TraceItem } from '../../domain/trace/TracePlan';
import styles from './TraceTable.module.css';

interface RowProps {
  readonly item: TraceItem;
  readonly index: number;
  /** The short number of the plan's first draw. */
  readonly firstExpect: string | undefined;
}

const writeRate = (profit: number, cost: number) =>
  `${(cost === 0 ? 0 : (profit / cost) * 100).toFixed(2)}%`;

const TraceRow = ({ item, index, firstExpect }: RowProps) => {
  const { multiple, cost, totalCost, profit, totalProfit } = item;
  const hasNumber = firstExpect !== undefined && /^\d+$/.test(firstExpect);
  return (
    <div className={styles.row}>
      <span>{index + 1}</span>
      <span>
        {hasNumber ? Number(firstExpect) + index : '-'}
        <small>投{multiple}倍</small>
      </span>
      <span>
        {cost.toFixed(3)}
        <small>{totalCost.toFixed(3)}</small>
      </span>
      <span>
        {profit.toFixed(3)}
        <small className={styles.whole}>{totalProfit.toFixed(3)}</small>
      </span>
      <span>
        {writeRate(profit, cost)}
        <small className={styles.whole}>{writeRate(totalProfit, totalCost)}</small>
      </span>
    </div>
  );
};

interface Props extends Pick<RowProps, 'firstExpect'> {
  readonly items: readonly TraceItem[];
  /** Shown if there are no rows. */
  readonly emptyText: string | undefined;
}

/**
 * Returns font sizes that fit long amounts into one line. The last draw of a plan has the largest amounts.
 */
const chooseSizes = (items: readonly TraceItem[]) => {
  const { multiple = 1, totalCost = 0, profit = 0, totalProfit = 0 } = items.at(-1) ?? {};
  const lengths = [totalCost, profit, totalProfit].map((money) => money.toFixed(3).length);
  // A digit is about 0.6 times as wide as the font size.
  const draw = 2 + 0.64 * String(multiple).length;
  const sums = 3 * 0.61 * Math.max(...lengths);
  return {
    '--figure': `min(var(--text-body), ${8.6 / (draw + sums)}rem)`,
    '--draw': `max(1.5rem, ${draw} * var(--figure))`,
  } as CSSProperties;
};

/** The costs and possible wins of a plan. Each row shows a draw, and below it the total up to that draw. */
export const TraceTable = ({ items, firstExpect, emptyText }: Props) => (
  <div className={styles.table} style={chooseSizes(items)}>
    <div className={styles.heads}>
      <span>序号</span>
      <span>期号</span>
      <span>累计成本</span>
      <span>中奖盈利</span>
      <span>最高盈利</span>
    </div>
    <div className={styles.rows}>
      {items.length === 0 && <p className={styles.empty}>{emptyText}</p>}
      <Virtualizer data={items}>
        {(item, index) => (
          <TraceRow key={index} item={item} index={index} firstExpect={firstExpect} />
        )}
      </Virtualizer>
    </div>
  </div>
);
