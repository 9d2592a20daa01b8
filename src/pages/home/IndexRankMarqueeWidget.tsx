/*
 * Scrolls the newest winners from the store upwards without end. `Missing` stands in while there
 * are no rows and offers the shared `winners` load. The rows come from the store, not from that
 * load's own value.
 */
import { useEffect } from 'react';
import { winners } from '../../services/winners';
import { useAppState } from '../../store/useAppState';
import { Icon } from '../../ui/Icon';
import { iconTrophy } from '../../ui/icons/main';
import { EndlessStrip } from '../../ui/movement/EndlessStrip';
import styles from './IndexRankMarqueeWidget.module.css';
import { Missing } from './Missing';

/** The store keeps all winners since the start. Only the latest are shown. */
const mostRows = 50;

/** A moving list of the latest winners. */
export const IndexRankMarqueeWidget = () => {
  const title = useAppState((state) => state.homeState.lotteryRankingTitle);
  // New winners are at the end of the store's list, so a negative slice keeps the latest: of 120
  // rows, those from index 70 on. Slicing after the selector lets the selector return the stored
  // array itself instead of a new one.
  const rows = useAppState((state) => state.homeState.lotteryRankingData).slice(-mostRows);

  // Loads the winners again one minute after the widget appears, once per mount. Leaving the page
  // earlier cancels it.
  useEffect(() => {
    const timer = setTimeout(winners.reload, 60_000);
    return () => clearTimeout(timer);
  }, []);

  // The title arrives through the store as well; until then a loading text holds its place.
  return (
    <section className={styles.winners}>
      <h2>{title ?? '数据加载中...'}</h2>
      <div className={styles.view}>
        {rows.length === 0 ? (
          <Missing load={winners}>暂无中奖记录</Missing>
        ) : (
          <EndlessStrip speed={15} way="up">
            <ul className={styles.rows}>
              {rows.map(({ hidedNickName, winningMoney, lotteryName }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: winners have no id.
                <li key={index}>
                  <span>
                    <Icon path={iconTrophy} size={42} />
                    {hidedNickName}
                  </span>
                  <b>喜中{winningMoney}元</b>
                  <span>购买{lotteryName}</span>
                </li>
              ))}
            </ul>
          </EndlessStrip>
        )}
      </div>
    </section>
  );
};
