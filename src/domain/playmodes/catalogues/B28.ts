/*
 * Builds the play modes of the B28 family, which bet on the sum of the draw, its colour or three
 * equal numbers. They form a single list, without a 两面 part.
 */
import type { PlayMode } from '../PlayMode';
import { mode, numbers, rows, square, subPlayModes, unpriced } from './build';

const sums = numbers(0, 27);
const tile = square(190, 120);

/**
 * The options of 混合 overlap: a sum of 23 is 大, 单, 大单 and 极大 at once, while 13 is 小, 单 and 小单.
 */
const instructions = {
  hh_hh:
    '和值，0—13为小，14—27为大，0—5为极小，22—27为极大，奇数为单，偶数为双。大单：和值是奇数且为大，大双：和值是偶数且为大。小单：和值是奇数且为小，小双：和值是偶数且为小。当期投注的组合，符合开奖号码的和值、即为中奖。',
  tm_tm: '从0-27中至少选择1个号码, 投注号码与开奖号码和值相同, 即中奖。',
  tm_tmbs: '从0-27中任选3个号码组成1注, 任意一个选号与开奖号码和值相同, 即中奖。',
  bs_bs:
    '猜特码颜色，3,6,9,12,15,18,21,24为红波，1,4,7,10,16,19,22,25为绿波，2,5,8,11,17,20,23,26为蓝波，0,13,14,27不中奖。',
  bz_bz: '开奖号码为三个相同号码视为中奖。',
};

const sub = subPlayModes(instructions, { carrierType: 'PlayModelCarrierA', disable: false });

/**
 * 混合 and 特码 keep odds on each bar (bonusType 3). 特码包三 doesn't, as its three numbers form one bet.
 */
export const B28: readonly PlayMode[] = [
  mode('hh', '混合', { check: true }, [
    sub(
      'hh_hh',
      '混合',
      rows('混合', '大,小,单,双,大单,小单,大双,小双,极大,极小', tile, unpriced),
      { check: true, bonusType: 3 },
    ),
  ]),
  mode('tm', '特码', { check: false }, [
    sub('tm_tm', '特码', rows('特码', sums, tile, unpriced), { check: true, bonusType: 3 }),
    sub(
      'tm_tmbs',
      '特码包三',
      rows('特码包三', sums, tile, {}, { 13: { width: 190, height: 110 } }),
    ),
  ]),
  mode('bs', '波色', { check: false }, [
    sub('bs_bs', '波色', rows('波色', '红波,绿波,蓝波', tile), { check: true }),
  ]),
  mode('bz', '豹子', { check: false }, [
    sub('bz_bz', '豹子', rows('豹子', '豹子', square(380, 120)), { check: true }),
  ]),
];
