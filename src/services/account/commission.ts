import { UserBrokerageApi } from '../../server/apis/UserBrokerageApi';
import { shareLoad } from '../../store/shareLoad';
import { claimGift } from './claimGift';

/** An agent's commission on the bets of friends, and the number of friends. */
export const commission = shareLoad(UserBrokerageApi.getUserBrokerage);

/** Pays out the available commission. */
export const claimCommission = () =>
  claimGift({
    kind: 'commission',
    send: UserBrokerageApi.receiveBrokerageMoney,
    figures: commission,
    markClaimed: (figures) => ({ ...figures, canReceiveBrokerageMoney: '0.00' }),
  });
