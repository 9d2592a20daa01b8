import { UserBrokerageApi } from '../../server/apis/UserBrokerageApi';
import { shareLoad } from '../../store/shareLoad';
import { claimGift } from './claimGift';

/** What an agent has earned with the bets of friends, and how many friends there are. */
export const commission = shareLoad(UserBrokerageApi.getUserBrokerage);

/** Pays out what waits. From now on nothing does, until the server says otherwise. */
export const claimCommission = () => {
  const { value } = commission.state.get();
  if (value) commission.set({ ...value, canReceiveBrokerageMoney: '0.00' });
  return claimGift(UserBrokerageApi.receiveBrokerageMoney(), commission);
};
