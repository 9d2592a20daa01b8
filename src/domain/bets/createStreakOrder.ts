import { findLotteryFamily, type LotteryFamily } from '../lottery/LotteryFamily';
import type { LotteryInfo } from '../lottery/LotteryInfo';
import type { LotteryLongDragon } from '../lottery/LotteryLongDragon';
import type { RowBar } from '../playmodes/PlayMode';
import { PrepareOrder } from './PrepareOrder';

/** The places of a draw by their codes in streaks, in row order. */
const digits = { wan: '万位', qian: '千位', bai: '百位', shi: '十位', ge: '个位' };
const ranks = {
  guan: '冠军',
  ya: '亚军',
  ji: '季军',
  four: '第四位',
  five: '第五位',
  six: '第六位',
  seven: '第七位',
  eight: '第八位',
  nine: '第九位',
  ten: '第十位',
};

interface StreakRule {
  readonly bettingPlayMode: string;
  /** The play mode's only row, or its rows by the code of the place. */
  readonly rows: string | Readonly<Record<string, string>>;
}

/** Rules by sub play mode. "*" applies to all others. */
const rules: Readonly<Partial<Record<LotteryFamily, Readonly<Record<string, StreakRule>>>>> = {
  K3: { '*': { bettingPlayMode: '和值-和值', rows: '和值' } },
  SSC: {
    lm_dxds: { bettingPlayMode: '两面-大小单双', rows: digits },
    lm_zhdxds: { bettingPlayMode: '两面-总和', rows: '总和' },
  },
  PK10: { '*': { bettingPlayMode: '两面-大小单双', rows: ranks } },
  B28: { '*': { bettingPlayMode: '混合-混合', rows: '混合' } },
};

/** Returns the row to bet on, and the order's content. */
const placeOutcome = ({ rows }: StreakRule, position: string, text: string) => {
  if (typeof rows === 'string') return { rowName: rows, bettingContent: text };
  const rowName = rows[position];
  // Here, the server expects a "|" after every row, including the last.
  const places = Object.keys(rows).map((code) => `${code === position ? text : ''}|`);
  return rowName && { rowName, bettingContent: places.join('') };
};

/**
 * Builds a bet on a streak's outcome, without a stake and without loading the lottery's play modes. Returns undefined
 * for an unknown or unpriced bet.
 */
export const createStreakOrder = (
  lottery: LotteryInfo,
  { subPlayModeCode, longDragonPosition }: LotteryLongDragon,
  { text, bonus = 0 }: RowBar,
): PrepareOrder | undefined => {
  const family = findLotteryFamily(lottery.id);
  const familyRules = family && rules[family];
  const rule = familyRules?.[subPlayModeCode] ?? familyRules?.['*'];
  const place = rule && placeOutcome(rule, longDragonPosition, text);
  if (!place || bonus <= 0) return undefined;
  return {
    ...PrepareOrder.create(lottery, 0, {
      bettingContent: place.bettingContent,
      rowCheckedBarList: [{ rowName: place.rowName, checkedBars: text }],
      totalCount: 1,
      bonusList: [{ odds: bonus, times: 1 }],
    }),
    bettingPlayMode: rule.bettingPlayMode,
    bettingSubPlayModeCode: subPlayModeCode,
  };
};
