import { UserBrokerage } from '../../domain/agent/UserBrokerage';
import { UserBrokerageBettingOrder } from '../../domain/agent/UserBrokerageBettingOrder';
import { UserBrokerageMoneyLog } from '../../domain/agent/UserBrokerageMoneyLog';
import { UserBrokerageUser } from '../../domain/agent/UserBrokerageUser';
import { asFigure } from '../../domain/json/read';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber } from '../../domain/paging/Paginator';
import { HttpUtil } from '../HttpUtil';
import { readNotice } from '../readNotice';

/** Format of days: "yyyy-MM-dd". */
type Filter = { startTime: string; endTime: string; currentPage: PageNumber };

export const UserBrokerageApi = {
  getUserBrokerage: () =>
    HttpUtil.call('statistics.user.brokerage', '1.0', {}, UserBrokerage.fromJson),

  /** The commission that can be claimed now, in 元. */
  getCanReceiveBrokerageMoney: () =>
    HttpUtil.call('get.can.receive.brokerage.money', '1.0', {}, asFigure),

  receiveBrokerageMoney: () =>
    HttpUtil.call('receive.brokerage.money', '1.0', {}, readNotice, { movesMoney: true }),

  /** `parentId` "0" lists the agent's own invited users. */
  findSonBrokerageUsers: (params: Filter & { parentId: string; userName: string }) =>
    HttpUtil.call(
      'find.son.brokerage.users',
      '1.0',
      params,
      PageResult.of(UserBrokerageUser.fromJson, 'listData'),
    ),

  findSonBrokerageUsersBettingOrders: (
    params: Filter & { userName: string; state: 'ALL' | 'LOSE' | 'WINNING' },
  ) =>
    HttpUtil.call(
      'find.son.brokerage.betting.orders',
      '1.0',
      params,
      PageResult.of(UserBrokerageBettingOrder.fromJson, 'listData'),
    ),

  findUserBrokerageLog: (params: Filter & { pageSize: number }) =>
    HttpUtil.call(
      'find.user.brokerage.log',
      '1.0',
      params,
      PageResult.of(UserBrokerageMoneyLog.fromJson, 'listData'),
    ),
};
