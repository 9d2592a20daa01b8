/*
 * Finds the rule that counts, prices and draws the bets of a sub play mode. The tables are indexed
 * once, when the module loads; a lookup then goes from the lottery's id to its family, and from
 * there to the code. computePrepareOrder uses the rule to count bets and list odds, and
 * selectOneBetByRandom uses it to pick bars and to limit rows. All codes in one entry share one
 * rule object, so a rule can't hold anything that belongs to a single sub play mode.
 */
import { findLotteryFamily, type LotteryFamily } from '../lottery/LotteryFamily';
import {
  atPositions,
  type BetRule,
  bankersAndDrags,
  digitSum,
  eachBar,
  everyGroup,
  fromAnyRows,
  fromEveryRow,
  groupThree,
  oneWithOthers,
  wholeSelection,
} from './BetRule';

/**
 * The codes of an entry are separated by exactly one space, since they are split at each space. A
 * second space would add an empty code.
 */
type Rules = readonly (readonly [codes: string, rule: BetRule])[];

const SSC: Rules = [
  ['dwd_dwd lm_dxds lm_sh lm_dn lm_zh lm_zhdxds lm_lh', eachBar],
  ['bdw_qsym bdw_hsym bdw_qsiym bdw_hsiym bdw_wxym', eachBar],
  ['qe_zuxfs bdw_qsem bdw_hsem bdw_qsiem bdw_hsiem bdw_wxem', everyGroup(2)],
  ['hs_zlfs qs_zlfs bdw_wxsm', everyGroup(3)],
  ['hs_zsfs qs_zsfs', groupThree],
  ['hs_zxfs qs_zxfs qe_zxfs', fromEveryRow()],
  ['rxe_zxfs', fromAnyRows(2)],
  ['rxs_zxfs', fromAnyRows(3)],
  // These have only 4 and 5 rows. Equal numbers make a bet here, whatever `canRepeat` says.
  ['rxsi_zxfs sx_zxfs', fromAnyRows(4)],
  ['wx_zxfs', fromAnyRows(5)],
  ['rxe_zuxfs', atPositions(2, everyGroup(2))],
  ['rxs_zsfs', atPositions(3, groupThree)],
  ['rxs_zlfs', atPositions(3, everyGroup(3))],
  ['rxsi_zx24', atPositions(4, everyGroup(4))],
  ['rxsi_zx12', atPositions(4, oneWithOthers(2))],
  ['rxsi_zx6', atPositions(4, everyGroup(2))],
  ['rxsi_zx4', atPositions(4, oneWithOthers(1))],
];

/**
 * With bankersAndDrags, the first row keeps one bar fewer than the group has: at most 2 for groups
 * of 3, and 7 for groups of 8. One more tap there clears the lowest.
 */
const B11x5: Rules = [
  ['dwd_dwd lm_dxds lm_lh lm_qwzy lm_zh bdw_qsw bdw_zsw bdw_hsw rxfs_rxyzy', eachBar],
  ['qs_zxfs zs_zxfs hs_zxfs qe_zxfs he_zxfs', fromEveryRow({ areDistinct: true })],
  ['qe_zuxfs he_zuxfs rxfs_rxeze', everyGroup(2)],
  ['qs_zuxfs zs_zuxfs hs_zuxfs rxfs_rxszs', everyGroup(3)],
  ['rxfs_rxsizsi', everyGroup(4)],
  ['rxfs_rxwzw', everyGroup(5)],
  ['rxfs_rxlzw', everyGroup(6)],
  ['rxfs_rxqzw', everyGroup(7)],
  ['rxfs_rxbzw', everyGroup(8)],
  ['qe_zuxdt he_zuxdt rxdt_rxeze', bankersAndDrags(2)],
  ['qs_zuxdt zs_zuxdt hs_zuxdt rxdt_rxszs', bankersAndDrags(3)],
  ['rxdt_rxsizsi', bankersAndDrags(4)],
  ['rxdt_rxwzw', bankersAndDrags(5)],
  ['rxdt_rxlzw', bankersAndDrags(6)],
  ['rxdt_rxqzw', bankersAndDrags(7)],
  ['rxdt_rxbzw', bankersAndDrags(8)],
];

/**
 * The second number of everyGroup and wholeSelection is the most bars that the first row keeps, so
 * lm_siqz holds 10 and hx_z holds 11. An entry with secondOdds spreads a rule into a new object,
 * and its orders get one more run at those odds.
 */
const HK6: Rules = [
  ['txzxyxzx_tx txzxyxzx_zx txzxyxzx_yx txzxyxzx_zhongx tm_dm tm_hh', eachBar],
  ['sb_qsb sb_tmsb sb_tmbb sb_tmbbb tws_tmtws tws_zmtws liangmian_xm', eachBar],
  ['zm_zhengma zm_zm1 zm_zm2 zm_zm3 zm_zm4 zm_zm5 zm_zm6', eachBar],
  ['hx_z', wholeSelection(2, 11)],
  ['hx_bz', wholeSelection(2, 10)],
  ['lxlw_elx lxlw_ewp', everyGroup(2)],
  ['lxlw_slx lxlw_swp', everyGroup(3)],
  ['lxlw_silx lxlw_siwp', everyGroup(4)],
  ['lxlw_wlx lxlw_wwp', everyGroup(5)],
  ['lm_siqz', everyGroup(4, 10)],
  ['lm_sqz', everyGroup(3, 10)],
  ['lm_eqz lm_tc', everyGroup(2, 7)],
  ['lm_sze', { ...everyGroup(3, 7), secondOdds: 100 }],
  ['lm_ezt', { ...everyGroup(2, 7), secondOdds: 33 }],
  ['zxbz_wbz', wholeSelection(5, 5)],
  ['zxbz_lbz', wholeSelection(6, 6)],
  ['zxbz_qbz', wholeSelection(7, 7)],
  ['zxbz_bbz', wholeSelection(8, 8)],
  ['zxbz_jbz', wholeSelection(9, 9)],
  ['zxbz_sbz', wholeSelection(10, 10)],
  ['zxbz_sybz', wholeSelection(11, 11)],
  ['zxbz_sebz', wholeSelection(12, 12)],
];

/**
 * The digitSum conditions decide which triples of digits count. For sx_zshz, 1,1,2 and 5,5,3 pass,
 * but 1,2,1 and 3,3,3 don't, so each pair with its single digit counts in one order only. For
 * sx_zlhz, only the rising order of three different digits passes.
 */
const FC3D: Rules = [
  ['dwd_dwd lm_dxds lm_sl lm_kd lm_zh lm_lh bdw_ymbdw', eachBar],
  ['sx_zxfs ex_qezx ex_hezx dxds_qedxds dxds_hedxds', fromEveryRow()],
  ['ex_qezux ex_hezux bdw_embdw', everyGroup(2)],
  ['sx_zlfs', everyGroup(3)],
  ['sx_zsfs', groupThree],
  ['sx_zxhz', digitSum(() => true)],
  ['sx_zshz', digitSum((twice, again, once) => twice === again && once !== twice)],
  ['sx_zlhz', digitSum((low, middle, high) => low < middle && middle < high)],
];

/**
 * In eth_dx the same number has different texts in the two rows, such as 22 and 2. isExclusive
 * makes cutDown clear the bar at the same index in the other row, so both rows must list their
 * numbers in the same order.
 */
const K3: Rules = [
  ['hz_hz sth_tx sth_dx slh_tx eth_fx', eachBar],
  ['sbth_bz', everyGroup(3)],
  ['ebth_bz', everyGroup(2)],
  ['eth_dx', { ...fromEveryRow({ areDistinct: true }), isExclusive: true }],
  ['sbth_dt', bankersAndDrags(3, 2)],
  ['ebth_dt', bankersAndDrags(2)],
];

const PK10: Rules = [['qy_zxfs dwd_dwd lm_dxds lm_gyhz lm_qstx lm_lh', eachBar]];

const B28: Rules = [
  ['hh_hh tm_tm bs_bs bz_bz', eachBar],
  ['tm_tmbs', wholeSelection(3, 3)],
];

/**
 * If a code appears twice in one family, the later entry replaces the earlier one without an
 * error.
 */
const index = (rules: Rules): ReadonlyMap<string, BetRule> =>
  new Map(rules.flatMap(([codes, rule]) => codes.split(' ').map((code) => [code, rule])));

/**
 * The record type demands a table for each family, so a new family doesn't compile until it has
 * one here. qs_zxfs shows why the tables are separate: only the rule in B11x5 asks for distinct
 * numbers.
 */
const families: Readonly<Record<LotteryFamily, ReadonlyMap<string, BetRule>>> = {
  SSC: index(SSC),
  B11x5: index(B11x5),
  HK6: index(HK6),
  FC3D: index(FC3D),
  K3: index(K3),
  PK10: index(PK10),
  B28: index(B28),
};

/** Returns the rule of a sub play mode. A code can have different rules in different families. */
export const findBetRule = (lotteryId: number, subPlayModeCode: string): BetRule | undefined => {
  // A lottery without a family has no rule. Callers take that as no bets, not as an error.
  const family = findLotteryFamily(lotteryId);
  return family && families[family].get(subPlayModeCode);
};
