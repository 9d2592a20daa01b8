/*
 * Shows the lotteries it is given as a grid of buttons. Most open their betting page, but one
 * special entry, known by its code, leads to the game hall.
 */
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import type { TabArgs } from '../../navigation/Pages';
import { RouterBuy } from '../../navigation/RouterBuy';
import { GAME_HALL } from '../../navigation/tabs';
import { GameCenterTabInitialIndexAction } from '../../store/slices/gameCenterTabInitialIndex';
import { store } from '../../store/store';
import { LotteryLogo } from '../../ui/lottery/LotteryLogo';
import styles from './ListLotteryInfos.module.css';

interface Props extends TabArgs {
  /**
   * Includes the entry for the game hall, which is drawn like any lottery.
   */
  readonly lotteries: readonly LotteryInfo[];
}

/** The lotteries of the home page in rows of three. The last entry opens the game hall. */
export const ListLotteryInfos = ({ lotteries, goMainAppIndex }: Props) => {
  const open = (lottery: LotteryInfo) => {
    // Recognised by its code and not by its position, so it works wherever it stands in the list.
    if (lottery.code !== 'lottery_more') {
      RouterBuy.goLottery(lottery);
      return;
    }
    // Must come before the switch: `GameCenter` reads the index just once, when it mounts. 0 is
    // the position of its lottery tab.
    store.dispatch(GameCenterTabInitialIndexAction(0));
    goMainAppIndex(GAME_HALL);
  };

  return (
    <div className={styles.grid}>
      {lotteries.map((lottery) => (
        <button key={lottery.id} onClick={() => open(lottery)} type="button">
          <LotteryLogo logo={lottery.logo} size={180} />
          <b>{lottery.name}</b>
          <span>{lottery.frequencyRemark}</span>
          {lottery.isOpenToday && <em>今日开奖</em>}
        </button>
      ))}
    </div>
  );
};
