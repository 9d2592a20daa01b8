import type { ReactNode } from 'react';
import { RouteHelper } from '../../navigation/RouteHelper';
import { floatingMenu } from '../../services/floatingMenu';
import { useAppState } from '../../store/useAppState';
import { useObservable } from '../../store/useObservable';
import { Icon, type IconPath } from '../../ui/Icon';
import { iconDraws, iconStreak } from '../../ui/icons/betting';
import { iconGift, iconTrophy } from '../../ui/icons/main';
import { CircularMenu, CircularMenuItem } from '../../ui/movement/CircularMenu';
import { type DragLimits, useDragged } from '../../ui/movement/useDragged';
import styles from './FloatingMenu.module.css';
import { hasGift } from './mainTabs';

const Item = (props: { label: string; path: IconPath; onTap: () => void }) => (
  <CircularMenuItem
    label={props.label}
    onTap={props.onTap}
    icon={
      <span className={styles.item}>
        <Icon path={props.path} look="tinted" />
      </span>
    }
  />
);

const openGift = () => RouteHelper.pushWidget('VipTodayDetail');

/** Half way down, with the knob at the right edge. */
const chooseStart = () => ({ x: (Math.min(innerWidth, 540) * 456) / 1080, y: innerHeight / 2 });

/** Within the drawing of 1080 by 1920, above the bar of the tabs. */
const findLimits = (screen: { width: number; height: number }): DragLimits => {
  const unit = Math.min(screen.width, 540) / 1080;
  return { x: [-350 * unit, 580 * unit], y: [5, (screen.height * 1390) / 1920] };
};

const Dragged = ({
  children,
  className,
}: {
  children: ReactNode;
  className: string | undefined;
}) => {
  const { place, handlers } = useDragged(chooseStart, findLimits);
  return (
    <div
      {...handlers}
      className={className}
      style={{ transform: `translate(${place.x}px, ${place.y}px)` }}
    >
      {children}
    </div>
  );
};

/** The knob that floats over the tabs; where it is switched off, only a waiting gift shows. */
export const FloatingMenu = () => {
  const isGiftWaiting = useAppState(hasGift);
  const isShown = useObservable(floatingMenu);
  if (!isShown && !isGiftWaiting) return null;
  return (
    // Each switching puts it back to where it began.
    <Dragged key={String(isShown)} className={isShown ? styles.menu : styles.gift}>
      {isShown ? (
        <CircularMenu
          alignment="centerRight"
          label="快捷菜单"
          radius={180}
          items={[
            isGiftWaiting && <Item key="gift" label="每日加奖" path={iconGift} onTap={openGift} />,
            <Item
              key="draws"
              label="开奖大厅"
              path={iconDraws}
              onTap={() => RouteHelper.pushWidget('OpenIndex')}
            />,
            <Item
              key="streaks"
              label="长龙"
              path={iconStreak}
              onTap={() => RouteHelper.pushWidget('AutoLongDragon')}
            />,
            <Item
              key="ranking"
              label="昨日盈利榜"
              path={iconTrophy}
              onTap={() => RouteHelper.pushWidget('YesterdayWinRanking')}
            />,
          ]}
        />
      ) : (
        <Item label="每日加奖" path={iconGift} onTap={openGift} />
      )}
    </Dragged>
  );
};
