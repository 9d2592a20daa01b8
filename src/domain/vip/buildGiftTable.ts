import type { GiftRule } from './VipTodayPlusGiftConfig';

const isNumber = (text: string) => Number.isFinite(Number(text));
/** Words count as nothing. */
const toNumber = (text: string) => (isNumber(text) ? Number(text) : 0);

export interface GiftTableRow {
  readonly levelNum: string;
  /** One for each rule; empty where the rule doesn't name the level. */
  readonly gifts: readonly string[];
}

/** The daily bonus by VIP level, lowest level first. A level that no rule gives anything to is left out. */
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
