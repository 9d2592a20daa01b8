/*
 * Shows the moving parts: swipers, a circular menu, a countdown bar, a clipped shape and two frame
 * animations. The circular menu and the countdown's refresh both write to one line of text, which
 * shows the last of them that fired.
 */
import { useState } from 'react';
import { LotteryData } from '../../src/domain/lottery/LotteryData';
import { Icon } from '../../src/ui/Icon';
import { iconDraws, iconStreak } from '../../src/ui/icons/betting';
import { iconGift, iconTrophy } from '../../src/ui/icons/main';
import { CountDownBottomBar } from '../../src/ui/lottery/CountDownBottomBar';
import { AnimationImages } from '../../src/ui/movement/AnimationImages';
import { CircularMenu, CircularMenuItem } from '../../src/ui/movement/CircularMenu';
import { Swiper } from '../../src/ui/movement/Swiper';
import { BottonClipper } from '../../src/ui/shapes/BottonClipper';
import styles from './Movement.module.css';

/**
 * The label is both the React key and the text shown after a press, so it must be unique.
 */
const entries = [
  { label: '每日加奖', icon: iconGift },
  { label: '开奖大厅', icon: iconDraws },
  { label: '长龙', icon: iconStreak },
  { label: '盈利榜', icon: iconTrophy },
];

/**
 * The count becomes part of the test id, such as swiper-3, so two swipers with the same count
 * couldn't be told apart by it. A count of 1 covers the swiper with nothing to move to.
 */
const Pages = ({ count, indicator }: { count: number; indicator: 'bars' | 'dots' }) => (
  <div className={styles.banner} data-testid={`swiper-${count}`}>
    <Swiper indicator={indicator}>
      {Array.from({ length: count }, (_, index) => (
        <p className={styles.page} key={String(index)}>
          第{index + 1}页
        </p>
      ))}
    </Swiper>
  </div>
);

/**
 * Undefined if the list is empty, in which case the countdown bar is left out.
 */
const lottery = LotteryData.listInfos[0];

/**
 * The first animation goes through frames 1 to 15 with a duration of 500 and doesn't ask to
 * repeat. The second repeats frames 10001 to 10013 and leaves the duration to its default. Both
 * draw just the frame number.
 */
export const Movement = () => {
  const [said, setSaid] = useState('');
  return (
    <>
      <Pages count={3} indicator="bars" />
      <Pages count={2} indicator="dots" />
      <Pages count={1} indicator="bars" />
      <div className={styles.menu}>
        <CircularMenu
          alignment="centerRight"
          items={entries.map(({ label, icon }) => (
            <CircularMenuItem
              icon={
                <span className={styles.entry}>
                  <Icon path={icon} />
                </span>
              }
              key={label}
              label={label}
              onPress={() => setSaid(label)}
            />
          ))}
          label="快捷菜单"
          radius={210}
        />
      </div>
      <output>{said}</output>
      {lottery && <CountDownBottomBar lotteryInfo={lottery} onRefresh={() => setSaid('刷新')} />}
      <BottonClipper curveHeight={200}>
        <div className={styles.clipped} />
      </BottonClipper>
      <AnimationImages drawFrame={(frame) => <p>{frame}</p>} duration={500} first={1} last={15} />
      <AnimationImages drawFrame={(frame) => <p>{frame}</p>} first={10001} last={10013} repeat />
    </>
  );
};
