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

/** Half way down at the right edge, which the limits hold it to. */
const chooseStart = () => ({ x: innerWidth, y: innerHeight / 2 });

/** Above the bar of the tabs, and as far to the left as leaves room for the captions. */
const findLimits = ({ width, height }: { width: number; height: number }): DragLimits => {
  const unit = Math.min(width, 540) / 1080;
  return { x: [0, 480 * unit], y: [5, height - 768 * unit] };
};

/** The knob that floats over the tabs; where it is switched off, only a waiting gift shows. */
const Floating = ({ isShown }: { readonly isShown: boolean }) => {
  const isGiftWaiting = useAppState(hasGift);
  const { place, isAtRight, handlers } = useDragged(chooseStart, findLimits);
  const gift = <Item label="每日加奖" path={iconGift} onTap={openGift} />;
  if (!isShown && !isGiftWaiting) return null;
  return (
    <div
      {...handlers}
      className={styles.menu}
      style={{ transform: `translate(${place.x}px, ${place.y}px)` }}
    >
      {isShown ? (
        <CircularMenu
          alignment="centerRight"
          isTucked={isAtRight}
          label="快捷菜单"
          radius={210}
          items={[
            isGiftWaiting && gift,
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
        <span className={styles.gift}>{gift}</span>
      )}
    </div>
  );
};

/** Each switching puts it back to where it began. */
export const FloatingMenu = () => {
  const isShown = useObservable(floatingMenu);
  return <Floating key={String(isShown)} isShown={isShown} />;
};
