import { type CSSProperties, useState } from 'react';
import { Virtualizer } from 'virtua';
import { formatWinMoney } from '../../domain/bets/formatWinMoney';
import type { TraceItem } from '../../domain/trace/TracePlan';
import { measureTextZoom } from '../../ui/measureTextZoom';
import styles from './TraceTable.module.css';

interface RowProps {
  readonly item: TraceItem;
  readonly index: number;
  /** The short number of the plan's first draw. */
  readonly firstExpect: string | undefined;
  /** Whether the profits are those at the highest odds only. */
  readonly hasMixedOdds: boolean;
}

const writeRate = (profit: number, cost: number) =>
  `${(cost === 0 ? 0 : (profit / cost) * 100).toFixed(2)}%`;

const TraceRow = ({ item, index, firstExpect, hasMixedOdds }: RowProps) => {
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
      {hasMixedOdds && (
        <span className={styles.note}>单注中奖{formatWinMoney(item.minWin, item.maxWin)}元</span>
      )}
    </div>
  );
};

interface Props extends Pick<RowProps, 'firstExpect' | 'hasMixedOdds'> {
  readonly items: readonly TraceItem[];
  /** Shown if there are no rows. */
  readonly emptyText: string | undefined;
}

/** Shrinks long figures to fit one line. The last draw has the longest amounts, the first one the highest rate. */
const chooseSizes = (items: readonly TraceItem[], zoom: number) => {
  const { multiple = 1, totalCost = 0, profit = 0, totalProfit = 0 } = items.at(-1) ?? {};
  const rate = items[0] ? writeRate(items[0].profit, items[0].cost) : '';
  // A percent sign is as wide as two digits.
  const lengths = [totalCost, profit, totalProfit]
    .map((money) => money.toFixed(3).length)
    .concat(rate.length + 1);
  // Widths in em. A digit takes about 0.6.
  const draw = 2 + 0.64 * String(multiple).length;
  const sums = 3 * 0.61 * Math.max(...lengths);
  return {
    '--figure': `min(var(--text-body), ${8.6 / (draw + sums) / zoom}rem)`,
    '--draw': `max(1.5rem, ${draw * zoom}em)`,
  } as CSSProperties;
};

/** The cost and profit of a plan by draw: for the draw itself and, below, for all draws until then. */
export const TraceTable = ({ items, firstExpect, hasMixedOdds, emptyText }: Props) => {
  const [zoom] = useState(measureTextZoom);
  return (
    <div className={styles.table} style={chooseSizes(items, zoom)}>
      <div className={styles.heads}>
        <span>序号</span>
        <span>期号</span>
        <span>累计成本</span>
        <span>中奖盈利</span>
        <span>最高盈利</span>
        {hasMixedOdds && <span className={styles.note}>按最高赔率计算</span>}
      </div>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: otherwise Safari can't scroll it by keyboard. */}
      <div className={styles.rows} tabIndex={0}>
        {items.length === 0 && <p className={styles.empty}>{emptyText}</p>}
        <Virtualizer data={items}>
          {(item, index) => (
            <TraceRow
              key={index}
              item={item}
              index={index}
              firstExpect={firstExpect}
              hasMixedOdds={hasMixedOdds}
            />
          )}
        </Virtualizer>
      </div>
    </div>
  );
};
