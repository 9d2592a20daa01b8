import type { LotteryInfo } from '../lottery/LotteryInfo';
import { Money } from '../money/Money';
import type { SharedOrder } from '../orders/SharedOrder';
import type { PlayMode } from '../playmodes/PlayMode';
import { computePrepareOrder } from './computePrepareOrder';
import { PrepareOrder } from './PrepareOrder';
import { readSelection } from './readSelection';

/** Returns the index of the largest unit (元, 角, 分) that divides an amount. */
const findUnit = (cent: number) => [1000, 100, 10].findIndex((unit) => cent % unit === 0);

/** Applies the shared stake. An unreadable one counts as none. */
const withSharedStake = (order: PrepareOrder, unitMoney: string) => {
  if (!/^\d{1,8}(\.\d+)?$/.test(unitMoney)) return order;
  const { cent } = Money.fromText(unitMoney);
  const unit = findUnit(cent);
  return unit < 0 ? order : PrepareOrder.setUnitMoney(order, cent / 10 ** (3 - unit), unit);
};

/** Rebuilds a shared bet at the present odds, for the same draw. Returns undefined if the lottery doesn't offer it. */
export const followOrder = (
  lottery: LotteryInfo,
  playModes: readonly PlayMode[],
  shared: Omit<SharedOrder, 'lotteryId' | 'totalCount' | 'userBonus'>,
): PrepareOrder | undefined => {
  const { subPlayModeCode, playMode, bettingContent, returnRatio, unitMoney, expect } = shared;
  const modes = playModes.flatMap((mode) =>
    mode.subPlayModelList.map((sub) => ({ sub, name: `${mode.name}-${sub.name}` })),
  );
  const found = modes.filter(({ sub }) => sub.code === subPlayModeCode);
  const { sub, name } = found.find((mode) => mode.name === playMode) ?? found[0] ?? {};
  const selection = sub && readSelection(sub, bettingContent);
  if (!selection) return undefined;
  const order = computePrepareOrder(lottery, sub, selection);
  if (order.totalCount === 0) return undefined;
  const ratio = Math.min(Math.max(returnRatio, 0), 20);
  return {
    ...withSharedStake(PrepareOrder.setReturnRatio(order, ratio), unitMoney),
    expect,
    bettingPlayMode: name ?? '',
    bettingSubPlayModeCode: subPlayModeCode,
  };
};
