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
  /** Why there are no rows. */
  readonly emptyText: string | undefined;
}

/** No draw of a plan costs or wins more than its last one. */
const hasLongFigures = (items: readonly TraceItem[]) => {
  const last = items.at(-1);
  return last !== undefined && Math.max(last.totalCost, last.profit) >= 100_000;
};

/** What a plan costs and can win, draw by draw: of the draw itself above, of all up to it below. */
export const TraceTable = ({ items, firstExpect, emptyText }: Props) => (
  <div className={styles.table} data-long={hasLongFigures(items)}>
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
