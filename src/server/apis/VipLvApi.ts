import { CustomVipInfo } from '../../domain/vip/CustomVipInfo';
import { VipTodayPlusGiftMoney } from '../../domain/vip/VipTodayPlusGiftMoney';
import { HttpUtil } from '../HttpUtil';
import { readNotice } from '../readNotice';

const movesMoney = { movesMoney: true };

export const VipLvApi = {
  getVipLvInfo: () => HttpUtil.call('get.vip.lv', '1.0', {}, CustomVipInfo.fromJson),

  receiveVipGiftMoney: () =>
    HttpUtil.call('receive.vip.gift.money', '1.0', {}, readNotice, movesMoney),

  vipTodayPlusGiftMoney: () =>
    HttpUtil.call('vip.today.plus.gift.money', '1.0', {}, VipTodayPlusGiftMoney.fromJson),

  receiveVipTodayPlusGiftMoney: () =>
    HttpUtil.call('receive.vip.today.plus.gift.money', '1.0', {}, readNotice, movesMoney),
};
