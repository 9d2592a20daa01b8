import { useState } from 'react';
import type { PageArgs } from '../../navigation/Pages';
import { useAppState } from '../../store/useAppState';
import { Icon, type IconPath } from '../../ui/Icon';
import { iconBalls, iconCards, iconFootball, iconGamepad, iconVideo } from '../../ui/icons/main';
import { AnimationImages } from '../../ui/movement/AnimationImages';
import { Developing } from './Developing';
import styles from './IconBar.module.css';
import { IndexRankMarqueeWidget } from './IndexRankMarqueeWidget';
import { ListLotteryInfos } from './ListLotteryInfos';
import { putDefaultFirst } from './putDefaultFirst';

const contents = [
  { index: 0, text: '数字游戏', icon: iconBalls },
  { index: 1, text: '棋牌', icon: iconCards },
  { index: 2, text: '视讯直播', icon: iconVideo },
  { index: 3, text: '电子', icon: iconGamepad },
  { index: 4, text: '体育', icon: iconFootball },
];

const frames = 15;
/** Longer than any line of an icon. */
const lineLength = 60;

/** Draws the lines of an icon and lets its colour rise. */
const SelectedIcon = ({ icon }: { readonly icon: IconPath }) => (
  <AnimationImages
    duration={500}
    first={1}
    last={frames}
    drawFrame={(frame) => {
      const share = frame / frames;
      const drawing = {
        fillOpacity: share,
        strokeDasharray: lineLength,
        strokeDashoffset: lineLength * (1 - share),
      };
      return (
        <span style={share < 1 ? drawing : undefined}>
          <Icon look="tinted" path={icon} size={96} />
        </span>
      );
    }}
  />
);

/** The kinds of games, the platform's default one first, over the games of the selected kind. */
export const HomeTabs = ({ goMainAppIndex }: PageArgs<'HomeIndex'>) => {
  const defaultTab = useAppState((state) => state.homeState.defaultTab);
  const lotteries = useAppState((state) => state.homeState.listHomeLotteryInfo);
  const [first] = useState(defaultTab > 4 ? 0 : defaultTab);
  const [selected, setSelected] = useState(first);
  return (
    <>
      <div className={styles.tabs} role="tablist">
        {putDefaultFirst(contents, first).map(({ index, text, icon }) => (
          <button
            aria-selected={index === selected}
            key={index}
            onClick={() => setSelected(index)}
            role="tab"
            type="button"
          >
            {index === selected ? <SelectedIcon icon={icon} /> : <Icon path={icon} size={96} />}
            {text}
          </button>
        ))}
      </div>
      {selected === 0 ? (
        <>
          <ListLotteryInfos goMainAppIndex={goMainAppIndex} lotteries={lotteries} />
          <IndexRankMarqueeWidget />
        </>
      ) : (
        <Developing />
      )}
    </>
  );
};
