import { useEffect, useState } from 'react';
import { openLayer } from '../../navigation/layers';
import { Icon, type IconPath } from '../Icon';
import { iconRedPacket } from '../icons/chat';
import { iconChart, iconDown } from '../icons/common';
import { iconBalls, iconCards, iconFootball, iconGamepad, iconVideo } from '../icons/main';
import styles from './GameTypeActionMenu.module.css';

export interface GameType {
  readonly value: 'summary' | 'lottery' | 'redpacket' | 'video' | 'electronic' | 'chess' | 'sports';
  readonly text: string;
  readonly icon: IconPath;
}

const summary: GameType = { value: 'summary', text: '汇总', icon: iconChart };
const lottery: GameType = { value: 'lottery', text: '数字', icon: iconBalls };
const gameTypes: readonly GameType[] = [
  lottery,
  { value: 'redpacket', text: '红包', icon: iconRedPacket },
  { value: 'video', text: '视讯', icon: iconVideo },
  { value: 'electronic', text: '电子', icon: iconGamepad },
  { value: 'chess', text: '棋牌', icon: iconCards },
  { value: 'sports', text: '体育', icon: iconFootball },
];

interface Props {
  /** Told every choice, the present one included. */
  readonly selected: (type: GameType) => void;
  /** Whether "汇总" is offered, and then shown first. */
  readonly showSummary?: boolean;
}

/** A drop-down for the title bar that chooses a kind of game. */
export const GameTypeActionMenu = ({ selected, showSummary = false }: Props) => {
  const [current, setCurrent] = useState(showSummary ? summary : lottery);
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => (isOpen ? openLayer(() => setIsOpen(false)) : undefined), [isOpen]);

  const choose = (type: GameType) => {
    setIsOpen(false);
    setCurrent(type);
    selected(type);
  };

  return (
    <div className={styles.menu}>
      <button
        aria-expanded={isOpen}
        className={styles.button}
        onClick={() => setIsOpen(!isOpen)}
        type="button"
      >
        <span className={styles.frame}>
          {current.text}
          <Icon path={iconDown} size={48} />
        </span>
      </button>
      {isOpen && (
        <>
          <button
            aria-label="关闭"
            className={styles.ground}
            onClick={() => setIsOpen(false)}
            type="button"
          />
          <div className={styles.types}>
            {(showSummary ? [summary, ...gameTypes] : gameTypes).map((type) => (
              <button
                aria-current={type.value === current.value}
                key={type.value}
                onClick={() => choose(type)}
                type="button"
              >
                <Icon path={type.icon} size={60} />
                {type.text}
              </button>
            ))}
          </div>
        </>
      )}
    </div>
  );
};
