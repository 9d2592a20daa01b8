// @vitest-environment jsdom
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { LotteryUtil } from '../../services/lottery/LotteryUtil';
import { mount } from '../../testing/mount';
import { AutoTrace } from './AutoTrace';

interface Rows {
  readonly data: readonly unknown[];
  readonly children: (item: unknown, index: number) => ReactNode;
}
// The real one renders no rows without a layout.
vi.mock('virtua', () => ({ Virtualizer: ({ data, children }: Rows) => data.map(children) }));

it('says which odds a plan counts with if its bets have different ones', async () => {
  vi.spyOn(LotteryUtil, 'followDraws').mockReturnValue(() => {});
  vi.spyOn(LotteryBuyApi, 'getPlayModeBonus').mockRejectedValue(new TypeError('lost'));
  vi.spyOn(LotteryResultApi, 'getLastLotteryExpect').mockRejectedValue(new TypeError('lost'));
  const prepareOrder = PrepareOrder.create(LotteryInfo.fromJson({ id: 1033 }), 10, {
    bettingContent: '小,3',
    rowCheckedBarList: [],
    totalCount: 2,
    bonusList: [1.96, 211.68].map((odds) => ({ odds, times: 1 })),
  });
  const { place, click } = await mount(<AutoTrace prepareOrder={prepareOrder} />);
  await click('[role="tab"]', '智能追号');
  expect(place.textContent).toContain('全程最低盈利30%按最高赔率计算');
  expect(place.textContent).toContain('单注中奖19.6~2116.8元');
});
