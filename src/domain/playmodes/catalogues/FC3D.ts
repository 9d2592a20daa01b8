/*
 * Builds the play modes of the three-digit family, and a variant that opens on another default.
 * Shared bar labels and sizes go into rows, rows into sub play modes, and these into play modes;
 * the variant is then derived from the finished list. Any change to the content, texts included,
 * also changes the digests in PlayModeData.test.ts, and a change to FC3D can reach both of them.
 */
import type { PlayMode } from '../PlayMode';
import { margins, mode, numbers, rows, square, subPlayModes, unpriced, vary } from './build';

const digits = numbers(0, 9);
const tools = { quickTool: true };
/**
 * The size of most 两面 bars. 大小单双 and 总和 set their own.
 */
const tile = { ...square(190, 120), ...margins(20, 0, 25) };

/**
 * Keyed by the codes passed to sub below. The shapes in lm_sl exclude each other, in the order of
 * the text: 9, 0, 1 counts as 顺子, 1, 1, 2 is 对子, 1, 2, 5 is 半顺 because only 1 and 2 are adjacent,
 * and 1, 3, 5 is 杂六.
 */
const instructions = {
  sx_zxfs: '每位至少选择一个号码，竞猜开奖号码，号码和位置都对应即中奖。',
  sx_zxhz: '至少选择一个和值，竞猜开奖号码数字之和。',
  sx_zsfs: '从0-9中选择2个数字组成两注，所选号码与开奖号码（必须含对子）相同，且顺序不限。',
  sx_zlfs: '从0-9中任意选择3个号码组成一注，所选号码与开奖号码（不含对子）相同，顺序不限。',
  sx_zshz:
    '至少选择一个和值，所选数值等于开奖号码百位、十位、个位三个数字相加之和(非豹子号)，且只有两位相同，即为中奖。',
  sx_zlhz:
    '至少选择一个和值，所选数值等于开奖号码百位、十位、个位三个数字相加之和(非豹子号)，且每位不同，即为中奖。',
  ex_qezx: '每位至少选择一个号码，竞猜开奖号码的前二位，号码和位置都对应即中奖。',
  ex_hezx: '每位至少选择一个号码，竞猜开奖号码的后二位，号码和位置都对应即中奖',
  ex_qezux: '从0-9中选择2个数字组成一注，所选号码与开奖号码的前二位相同，顺序不限。',
  ex_hezux: '从0-9中选择2个号码组成一注，所选号码与开奖号码后两位相同，顺序不限，即为中奖。',
  dwd_dwd:
    '从个位、十位、百位中至少选择一个号码或多个号码，选号与开奖位置号码上的号码一致，即为中奖。',
  bdw_ymbdw:
    '从0-9中选择1个号码，每注由1个号码组成，只要开奖号码的百位、十位、个位中包含所选号码，即为中奖。',
  bdw_embdw:
    '从0-9中选择2个号码，每注由2个不同的号码组成，开奖号码的百位、十位、个位中同时包含所选的2个号码，即为中奖。',
  dxds_qedxds:
    '对百位和十位的“大（56789）小（01234）、单（13579）双（02468）”形态进行购买，所选号码的位置、形态与开奖号码的位置、形态相同，即为中奖。',
  dxds_hedxds:
    '对十位和个位的“大（56789）小（01234）、单（13579）双（02468）”形态进行购买，所选号码的位置、形态与开奖号码的位置、形态相同，即为中奖。',
  lm_dxds:
    '至少选择一个位置一个号码进行投注，选号与开奖形态一致即中奖，0-4为小，5-9为大，奇数为单，偶数为双。',
  lm_sl:
    '三个位置号码相同为豹子，号码相连顺序不限为顺子(9、0、1相连)，任意两个位置号码相同（不含豹子）为对子，任意两位数字相连，不分顺序（不含顺子、对子）为半顺，不包括豹子、对子、顺子、半顺的所有开奖号码为杂六',
  lm_kd: '至少选一号码组成一注，所选号码与开奖号码最大差值相同即中奖',
  lm_zh:
    '至少选择一个总和形态进行投注，总和大小，开奖号码总和大即中总和大，总和小即中总和小，0~13为小，14~27为大，开奖号码总和单双，奇数为单，偶数为双，总尾大小，开奖号码总和尾数0~4为尾小，5~9为尾大。',
  lm_lh: '两个位置进行对比，开奖位置号码大为龙，号码小为虎，相同为和',
};

const sub = subPlayModes(instructions, { carrierType: 'PlayModelCarrierB' });

/**
 * The ranges of the sums follow from the digits allowed. Any three digits give 0 to 27. 组三 needs
 * exactly two equal digits, so it runs from 0+0+1 = 1 to 9+9+8 = 26. 组六 needs three different
 * ones, so it runs from 0+1+2 = 3 to 9+8+7 = 24. 定位胆 and 两面 are both checked because each is the
 * default of its own list.
 */
export const FC3D: readonly PlayMode[] = [
  mode('sx', '三星', { check: false }, [
    sub('sx_zxfs', '直选复式', rows('百位,十位,个位', digits, tools), {
      check: true,
      canRepeat: true,
    }),
    sub('sx_zxhz', '直选和值', rows('和值', numbers(0, 27))),
    sub('sx_zsfs', '组三复式', rows('组三', digits, tools)),
    sub('sx_zlfs', '组六复式', rows('组六', digits, tools)),
    sub('sx_zshz', '组三和值', rows('和值', numbers(1, 26))),
    sub('sx_zlhz', '组六和值', rows('和值', numbers(3, 24))),
  ]),
  mode('ex', '二星', { check: false }, [
    sub('ex_qezx', '前二直选', rows('百位,十位', digits, tools), { check: true, canRepeat: true }),
    sub('ex_hezx', '后二直选', rows('十位,个位', digits, tools), { canRepeat: true }),
    sub('ex_qezux', '前二组选', rows('组选', digits, tools)),
    sub('ex_hezux', '后二组选', rows('组选', digits, tools)),
  ]),
  mode('dwd', '定位胆', { check: true }, [
    sub('dwd_dwd', '定位胆', rows('百位,十位,个位', digits, tools), {
      check: true,
      canRepeat: true,
    }),
  ]),
  mode('bdw', '不定位', { check: false }, [
    sub('bdw_ymbdw', '一码不定位', rows('一码', digits, tools), { check: true }),
    sub('bdw_embdw', '二码不定位', rows('二码', digits, tools)),
  ]),
  mode('dxds', '大小单双', { check: false }, [
    sub('dxds_qedxds', '前二大小单双', rows('百位,十位', '大,小,单,双'), {
      check: true,
      canRepeat: true,
    }),
    sub('dxds_hedxds', '后二大小单双', rows('十位,个位', '大,小,单,双'), { canRepeat: true }),
  ]),
  mode('lm', '两面', { check: true }, [
    sub(
      'lm_dxds',
      '大小单双',
      rows('第一,第二,第三', '大,小,单,双', {
        ...square(180, 94),
        ...margins(18, 0, 0),
        fontSize: 42,
      }),
      { check: true },
    ),
    sub(
      'lm_sl',
      '三连',
      rows('三连', '豹子,顺子,对子,半顺,杂六', tile, unpriced, { 半顺: { bonus: 2 } }),
      { bonusType: 3 },
    ),
    sub('lm_kd', '跨度', rows('跨度', digits, tile, unpriced), { bonusType: 3 }),
    sub(
      'lm_zh',
      '总和',
      rows('总和', '总和大,总和小,总和单,总和双,总尾大,总尾小', {
        ...square(190, 110),
        ...margins(20, 0, 25),
      }),
    ),
    sub('lm_lh', '龙虎', rows('一二位,一三位,二三位', '龙,虎,和', tile, unpriced), {
      bonusType: 3,
    }),
  ]),
];

/**
 * Opens on 直选复式. 定位胆 comes first and would win if it stayed checked, whereas 二星 is already
 * unchecked. sx_zxfs needs no flag here, since it is checked in FC3D.
 */
export const fc3d1 = vary(FC3D, 'dwd,ex,sx,bdw,dxds,lm', { dwd: false, sx: true });
