import { expect, it } from 'vitest';
import { UserBrokerage } from './UserBrokerage';
import { UserBrokerageUser } from './UserBrokerageUser';

it('reads missing figures of a summary or a friend as none', () => {
  const figures = { todayBrokerageMoney: '0.00', totalBrokerageMoney: '8.50', todayUserCount: 0 };
  expect(UserBrokerage.fromJson({ totalBrokerageMoney: '8.50' })).toMatchObject(figures);
  const friend = { totalBettingMoney: '0.00', activeUserCount: '0', sonUserCount: 0 };
  expect(UserBrokerageUser.fromJson({ uid: 1 })).toMatchObject(friend);
});
