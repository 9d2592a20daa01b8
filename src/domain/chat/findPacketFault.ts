import type { Money } from '../money/Money';
import type { RedPacketConfig } from './RedPacketConfig';
import type { RedPacketKind } from './RedPacketKind';

/** A red packet as entered by its sender. */
export interface PacketDraft {
  readonly kind: RedPacketKind;
  readonly money: Money;
  /** The number of shares. For thunder packets, the server sets it. */
  readonly quantity?: number;
}

/** Returns the minimum and maximum amounts for a kind of packet. */
export const findMoneyRange = (
  kind: RedPacketKind,
  config: RedPacketConfig,
): readonly [least: Money, most: Money] => {
  if (kind === 'thunder') return [config.minThunderMoney, config.maxThunderMoney];
  if (kind === 'cattle') return [config.minCattleMoney, config.maxCattleMoney];
  return [config.minNormalMoney, config.maxNormalMoney];
};

const findQuantityFault = ({ kind, quantity }: PacketDraft, config: RedPacketConfig) => {
  if (quantity === undefined) return undefined;
  const { maxNormalQuantity, minCattleQuantity, maxCattleQuantity } = config;
  if (kind === 'normal')
    return quantity > maxNormalQuantity ? `红包数量不能超过${maxNormalQuantity}个` : undefined;
  if (quantity < minCattleQuantity) return `红包数量不能小于${minCattleQuantity}`;
  return quantity > maxCattleQuantity ? `红包数量不能超过${maxCattleQuantity}` : undefined;
};

/** Returns the message for the first limit that the packet breaks. */
export const findPacketFault = (
  draft: PacketDraft,
  config: RedPacketConfig,
): string | undefined => {
  const quantityFault = findQuantityFault(draft, config);
  if (quantityFault) return quantityFault;
  const [least, most] = findMoneyRange(draft.kind, config);
  if (draft.money.cent < least.cent) return `红包金额不能小于${least.amount}`;
  return draft.money.cent > most.cent ? `红包金额不能超过${most.amount}` : undefined;
};
