import { readSelection } from '../betting/readSelection';
import type { State } from './State';

/** Past bets of those whom others have invited, so that agents have something to look at. */
const bets = [
  ['shenyu', 1033, '和值-和值', 'hz_hz', '大'],
  ['shenyu', 1029, '定位胆-定位胆', 'dwd_dwd', '||||0,1,2,3,4'],
  ['zhouning', 1042, '两面-大小单双', 'lm_dxds', '大|||||||||'],
] as const;

export const seedOrders = ({ accounts, draws, orders }: State) => {
  for (const [name, lotteryId, playMode, subPlayModeCode, content] of bets) {
    const account = accounts.find(name);
    const lottery = draws.findLottery(lotteryId);
    const draw = draws.findPrevious(draws.findCurrent(lottery));
    const texts = { playMode, subPlayModeCode, content, returnRatio: 0 };
    const wager = { ...readSelection(lottery, texts, draw.betStartTime), draw, eachMoney: 2000 };
    if (account) orders.place(account, [wager], draw.betStartTime);
  }
};
