import type { BarPlace } from '../../../domain/bets/drawBars';
import type { QuickTool } from '../../../domain/bets/quickSelect';
import type { Selection } from '../../../domain/bets/Selection';
import type { SubPlayMode } from '../../../domain/playmodes/PlayMode';
import { CheckBoxTitle } from '../../../ui/form/CheckBoxTitle';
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
      {selectRowList.map((row, rowIndex) => (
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
