import styles from './VipTable.module.css';

export interface VipTableRow {
  readonly levelNum: string | number;
  /** One for each head except the first. */
  readonly cells: readonly (string | number)[];
  /** Whether this is the member's own level. */
  readonly isOwn: boolean;
}

interface Props {
  readonly heads: readonly string[];
  readonly rows: readonly VipTableRow[];
}

/** The requirements or benefits of each VIP level. */
export const VipTable = ({ heads, rows }: Props) => (
  <div className={styles.table}>
    <table>
      <thead>
        <tr>
          {heads.map((head, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: columns have no other key.
            <th key={column}>{head}</th>
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map(({ levelNum, cells, isOwn }) => (
          <tr data-own={isOwn} key={levelNum}>
            <td>VIP{levelNum}</td>
            {cells.map((cell, column) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: cells have no other key.
              <td key={column}>{cell}</td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);
