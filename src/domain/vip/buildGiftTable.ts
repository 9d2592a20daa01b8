import type { GiftRule } from './VipTodayPlusGiftConfig';

const isNumber = (text: string) => Number.isFinite(Number(text));
/** Text that isn't a number counts as 0. */
const toNumber = (text: string) => (isNumber(text) ? Number(text) : 0);

export interface GiftTableRow {
  readonly levelNum: string;
  /** One entry for each rule. Empty if the rule doesn't include the level. */
  readonly gifts: readonly string[];
}

/** Lists the daily bonuses by VIP level, lowest first, without levels that get none. */
export const buildGiftTable = (rules: readonly GiftRule[]): readonly GiftTableRow[] => {
  const levels = new Set(rules.flatMap(({ levelNumRules }) => Object.keys(levelNumRules)));
  return [...levels]
    .sort((one, other) => toNumber(one) - toNumber(other))
    .map((levelNum) => ({
      levelNum,
      gifts: rules.map(({ levelNumRules: { [levelNum]: gift = '' } }) =>
        isNumber(gift) ? gift : '0',
      ),
    }))
    .filter(({ gifts }) => gifts.some((gift) => toNumber(gift) > 0));
};
