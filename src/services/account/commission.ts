import { UserBrokerageApi } from '../../server/apis/UserBrokerageApi';
import { shareLoad } from '../../store/shareLoad';
import { claimGift } from './claimGift';

/** What an agent has earned with the bets of friends, and how many friends there are. */
export const commission = shareLoad(UserBrokerageApi.getUserBrokerage);

/** Pays out what waits. */
export const claimCommission = () =>
  claimGift(UserBrokerageApi.receiveBrokerageMoney(), commission, (figures) => ({
    ...figures,
    canReceiveBrokerageMoney: '0.00',
  }));
