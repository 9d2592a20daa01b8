import { Fragment, memo } from 'react';
import type { BarPlace } from '../../../domain/bets/drawBars';
import type { QuickTool } from '../../../domain/bets/quickSelect';
import type { SelectRow } from '../../../domain/playmodes/PlayMode';
import { type BarShape, findBarSizes } from '../shared/NumberButton';
import { PanelBar } from './PanelBar';
import { QuickTools } from './QuickTools';
import styles from './SelectionPanel.module.css';

interface Props {
  readonly row: SelectRow;
  readonly rowIndex: number;
  readonly carrierType: string;
  readonly ticks: readonly string[] | undefined;
  readonly hasWaves: boolean;
  readonly onPressBar: (place: BarPlace) => void;
  readonly onQuickSelect: (rowIndex: number, tool: QuickTool) => void;
}

const findShape = ({ barShape }: SelectRow, carrierType: string): BarShape =>
  /[AB]$/.test(carrierType) && (!barShape || barShape === 'round') ? 'round' : 'square';

export const SelectionRow = memo(
  ({ row, rowIndex, carrierType, ticks, hasWaves, onPressBar, onQuickSelect }: Props) => {
    const shape = findShape(row, carrierType);
    const { width, xMargin } = findBarSizes(shape, {}, row);
    const isDuel = carrierType === 'PlayModelCarrierD';
    return (
      <fieldset className={styles.row} aria-label={row.name}>
        {/[BC]$/.test(carrierType) && <span className={styles.name}>{row.name}</span>}
        {row.quickTool && <QuickTools rowIndex={rowIndex} onSelect={onQuickSelect} />}
        <div
          className={styles.bars}
          style={{ gridTemplateColumns: `repeat(auto-fit, ${(width + 2 * xMargin) / 100}rem)` }}
        >
          {row.rowBars.map((bar, barIndex) => (
            <Fragment key={bar.text}>
              {isDuel && barIndex === 1 && <span className={styles.versus}>VS</span>}
              <PanelBar
                shape={shape}
                bar={bar}
                row={row}
                rowIndex={rowIndex}
                barIndex={barIndex}
                isTicked={ticks?.includes(bar.text) ?? false}
                hasWaves={hasWaves}
                onPress={onPressBar}
              />
            </Fragment>
          ))}
        </div>
      </fieldset>
    );
  },
);
