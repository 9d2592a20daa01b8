/*
 * Fetches the lotteries on offer and reads the list's entries with `LotteryOffer.fromJson`.
 */
import { asListOf } from '../../domain/json/read';
import { LotteryOffer } from '../../domain/lottery/LotteryOffer';
import { HttpUtil } from '../HttpUtil';

export const LotteryApi = {
  getLotteryAll: () => HttpUtil.call('get.lottery.all', '1.0', {}, asListOf(LotteryOffer.fromJson)),
};
