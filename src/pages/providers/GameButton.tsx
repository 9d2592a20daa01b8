import { useState } from 'react';
import { Icon, type IconPath } from '../../ui/Icon';
import { iconClose, iconExit, iconMenu, iconRefresh } from '../../ui/icons/common';
import { useDragged } from '../../ui/movement/useDragged';
import styles from './GameButton.module.css';

interface Props {
  readonly onExit: () => void;
  readonly onRefresh: () => void;
}

/** Sizes in pixels. The gap is also the distance to the edge of the screen. */
const cell = 44;
const gap = 5;

const Cell = (props: { label: string; path: IconPath; isOpen?: boolean; onPress: () => void }) => (
  <button
    aria-expanded={props.isOpen}
    aria-label={props.label}
    className={styles.cell}
    onClick={props.onPress}
    type="button"
  >
    <Icon path={props.path} />
  </button>
);

/** The floating menu of a game: exit and refresh. */
export const GameButton = ({ onExit, onRefresh }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const cells = isOpen ? 3 : 1;
  // The position of the last cell. The row grows to its left.
  const { place, handlers } = useDragged(
    // At the right edge, also after a rotation, until it is dragged away.
    () => ({ x: Infinity, y: (innerHeight * 270) / 1920 }),
    ({ width, height }) => ({
      x: [(cells - 1) * (cell + gap) + gap, width - cell - gap],
      y: [gap, height - cell - gap],
    }),
  );
  return (
    <div
      {...handlers}
      className={styles.row}
      style={{
        transform: `translate(${place.x - (cells - 1) * (cell + gap)}px, ${place.y}px)`,
      }}
    >
      {isOpen && (
        <>
          <Cell label="退出游戏" path={iconExit} onPress={onExit} />
          <Cell label="刷新游戏" path={iconRefresh} onPress={onRefresh} />
        </>
      )}
      <Cell
        isOpen={isOpen}
        label="游戏菜单"
        path={isOpen ? iconClose : iconMenu}
        onPress={() => setIsOpen(!isOpen)}
      />
    </div>
  );
};
