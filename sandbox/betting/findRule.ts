/*
 * Leads from a lottery family to its rule table, and from there by the code of a sub play mode to
 * the rule.
 */
import type { LotteryFamily } from '../../src/domain/lottery/LotteryFamily';
import type { Rule, Rules } from './Rule';
import { diceRules } from './rules/dice';
import { elevenChooseFiveRules } from './rules/elevenChooseFive';
import { fiveDigitRules } from './rules/fiveDigits';
import { markSixRules } from './rules/markSix';
import { raceRules } from './rules/race';
import { threeDigitRules } from './rules/threeDigits';
import { twentyEightRules } from './rules/twentyEight';

const rules: Readonly<Record<LotteryFamily, Rules>> = {
  SSC: fiveDigitRules,
  B11x5: elevenChooseFiveRules,
  FC3D: threeDigitRules,
  K3: diceRules,
  PK10: raceRules,
  B28: twentyEightRules,
  HK6: markSixRules,
};

/**
 * An unknown code gives undefined: priceCatalogue then leaves the sub play mode out, and
 * readSelection refuses the order.
 */
export const findRule = (family: LotteryFamily, code: string): Rule | undefined =>
  rules[family][code];
