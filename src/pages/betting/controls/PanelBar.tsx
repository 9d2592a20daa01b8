import { memo } from 'react';
import type { BarPlace } from '../../../domain/bets/drawBars';
import { findWave } from '../../../domain/lottery/findWave';
import type { RowBar, SelectRow } from '../../../domain/playmodes/PlayMode';
import { type BarShape, NumberButton } from '../shared/NumberButton';

interface Props extends BarPlace {
  readonly shape: BarShape;
  readonly bar: RowBar;
  readonly row: SelectRow;
  readonly isTicked: boolean;
  readonly hasWaves: boolean;
  readonly onPress: (place: BarPlace) => void;
}

/** One bar of the panel. It renders again only if its own state changes. */
export const PanelBar = memo(
  ({ shape, bar, row, rowIndex, barIndex, isTicked, hasWaves, onPress }: Props) => (
    <NumberButton
      shape={shape}
      bar={bar}
      row={row}
      isTicked={isTicked}
      wave={hasWaves ? findWave('HK6', bar.text) : undefined}
      onPress={() => onPress({ rowIndex, barIndex })}
    />
  ),
);
