import { LotteryOrderApi } from '../../../server/apis/LotteryOrderApi';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { Loaded } from '../../../ui/page/Loaded';
import { useLoad } from '../../../ui/useLoad';
import styles from './YesterdayWinRankingBody.module.css';

/** Yesterday's highest winners, with medals for the first three. */
export const YesterdayWinRankingBody = () => {
  const load = useLoad(LotteryOrderApi.getYesterdayWinRanking);
  return (
    <Loaded load={load}>
      {(winners) => (
        <ol className={styles.winners}>
          {winners.map(({ avatar, nickName, winningMoney }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: winners have no id, only a place
            <li key={index}>
              <span className={styles.place}>{index + 1}</span>
              <span className={styles.picture}>
                <ChatAvatar name={avatar} size={150} />
                {index === 0 && (
                  <svg aria-hidden="true" viewBox="0 0 30 15">
                    <path d="M3 14 1 3l8 5 6-7 6 7 8-5-2 11z" />
                  </svg>
                )}
              </span>
              <span className={styles.texts}>
                <span>用户昵称：{nickName}</span>
                <span>
                  昨日盈利：<b>{winningMoney}</b>
                </span>
              </span>
            </li>
          ))}
        </ol>
      )}
    </Loaded>
  );
};
