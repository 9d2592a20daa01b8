import type { BarPlace } from '../../../domain/bets/drawBars';
import type { QuickTool } from '../../../domain/bets/quickSelect';
import type { Selection } from '../../../domain/bets/Selection';
import type { SelectRow, SubPlayMode } from '../../../domain/playmodes/PlayMode';
import { CheckBoxTitle } from '../../../ui/form/CheckBoxTitle';
import { useAfterPaint } from '../../../ui/useAfterPaint';
import { useSteadyHandler } from '../shared/useSteadyHandler';
import styles from './SelectionPanel.module.css';
import { SelectionRow } from './SelectionRow';
import { writeOddsNote } from './writeOddsNote';

interface Props {
  readonly subPlayMode: SubPlayMode;
  readonly selection: Selection;
  readonly onPressBar: (place: BarPlace) => void;
  readonly onQuickSelect: (rowIndex: number, tool: QuickTool) => void;
  readonly onTogglePosition: (text: string) => void;
}

/** More bars than any phone shows at once. */
const FIRST_BARS = 50;

/** Returns the rows that fill the screen. The others are rendered after the first paint. */
const takeFirstRows = (rows: readonly SelectRow[]) => {
  let bars = 0;
  const last = rows.findIndex((row) => {
    bars += row.rowBars.length;
    return bars >= FIRST_BARS;
  });
  return last < 0 ? rows : rows.slice(0, last + 1);
};

/** The rule of a sub play mode and everything that can be selected. A tap renders only the bars that it changes. */
export const SelectionPanel = ({
  subPlayMode,
  selection,
  onPressBar,
  onQuickSelect,
  onTogglePosition,
}: Props) => {
  const tapBar = useSteadyHandler(onPressBar);
  const quickSelect = useSteadyHandler(onQuickSelect);
  const { code, carrierType, instruction, selectRowList, selectPositionList } = subPlayMode;
  const oddsNote = writeOddsNote(subPlayMode);
  const rows = useAfterPaint() ? selectRowList : takeFirstRows(selectRowList);
  return (
    <div className={styles.panel} data-carrier={carrierType}>
      <p className={styles.instruction}>
        {instruction}
        {oddsNote && <b>{oddsNote}</b>}
      </p>
      {carrierType === 'PlayModelCarrierD' && <h2 className={styles.duels}>龙虎</h2>}
      {selectPositionList.length > 0 && (
        <div className={styles.positions}>
          {selectPositionList.map(({ text }) => (
            <CheckBoxTitle
              key={text}
              text={text}
              value={selection.positions.includes(text)}
              onChanged={() => onTogglePosition(text)}
            />
          ))}
        </div>
      )}
      {rows.map((row, rowIndex) => (
        <SelectionRow
          key={`${code} ${row.name}`}
          row={row}
          rowIndex={rowIndex}
          carrierType={carrierType}
          ticks={selection.bars[rowIndex]}
          hasWaves={code === 'tm_dm'}
          onPressBar={tapBar}
          onQuickSelect={quickSelect}
        />
      ))}
    </div>
  );
};
