import { useState } from 'react';
import type { IconPath } from '../Icon';
import { iconRedPacket } from '../icons/chat';
import { iconChart } from '../icons/common';
import { iconBalls, iconCards, iconFootball, iconGamepad, iconVideo } from '../icons/main';
import { TitleMenu } from '../page/TitleMenu';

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
  /** Called with every choice, even an unchanged one. */
  readonly selected: (type: GameType) => void;
  /** Offers "汇总" and selects it at first. */
  readonly showSummary?: boolean;
}

/** A menu in the title bar that selects a kind of game. */
export const GameTypeActionMenu = ({ selected, showSummary = false }: Props) => {
  const [current, setCurrent] = useState(showSummary ? summary : lottery);
  return (
    <TitleMenu
      entries={showSummary ? [summary, ...gameTypes] : gameTypes}
      current={current}
      onChoose={(type) => {
        setCurrent(type);
        selected(type);
      }}
    />
  );
};
