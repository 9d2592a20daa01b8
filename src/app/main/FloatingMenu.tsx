import { RuntimeData } from '../../device/RuntimeData';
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

const Item = (props: { label: string; path: IconPath; onPress: () => void }) => (
  <CircularMenuItem
    label={props.label}
    onPress={props.onPress}
    icon={
      <span className={styles.item}>
        <Icon path={props.path} look="tinted" />
      </span>
    }
  />
);

const openGift = () => RouteHelper.pushWidget('VipTodayDetail');

/**
 * Returns where the user last dragged the menu, or else the middle of the right edge. The limits move it into the
 * screen.
 */
const chooseStart = () =>
  RuntimeData.get('floatingMenuPlace') ?? { x: innerWidth, y: innerHeight / 2 };

/** Keeps the menu above the tab bar, with room for the captions at its left. */
const findLimits = ({ width, height }: { width: number; height: number }): DragLimits => {
  const unit = Math.min(width, 540) / 1080;
  return { x: [0, 480 * unit], y: [5, height - 768 * unit] };
};

/** The floating menu. While it is switched off, only a waiting gift is shown. */
const Floating = ({ isShown }: { readonly isShown: boolean }) => {
  const isGiftWaiting = useAppState(hasGift);
  const { place, isAtRight, handlers } = useDragged(chooseStart, findLimits, (dropped) =>
    RuntimeData.set('floatingMenuPlace', dropped, true),
  );
  const gift = <Item label="每日加奖" path={iconGift} onPress={openGift} />;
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
              onPress={() => RouteHelper.pushWidget('OpenIndex')}
            />,
            <Item
              key="streaks"
              label="长龙"
              path={iconStreak}
              onPress={() => RouteHelper.pushWidget('AutoLongDragon')}
            />,
            <Item
              key="ranking"
              label="昨日盈利榜"
              path={iconTrophy}
              onPress={() => RouteHelper.pushWidget('YesterdayWinRanking')}
            />,
          ]}
        />
      ) : (
        <span className={styles.gift}>{gift}</span>
      )}
    </div>
  );
};

/** Switching the menu on or off resets its position. */
export const FloatingMenu = () => {
  const isShown = useObservable(floatingMenu);
  return <Floating key={String(isShown)} isShown={isShown} />;
};
