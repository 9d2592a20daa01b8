import { PlayMode } from '../../domain/playmodes/PlayMode';
import { HttpUtil } from '../HttpUtil';

export const LotteryBuyApi = {
  /** A lottery's play modes with the present odds. */
  getPlayModeBonus: (id: number) =>
    HttpUtil.call('get.lottery.playmode', '2.0', { id }, PlayMode.fromJsonArray),
};
