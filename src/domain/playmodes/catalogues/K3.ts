/*
 * Sets out the bets on a draw of three dice as plain data, built once on load from the shared row
 * and mode builders. 和值 has odds for each bar, so the merge with the server's answer drops its
 * unpriced bars. The other sub play modes have one price for the whole bet and keep their full
 * rows.
 */
import type { PlayMode } from '../PlayMode';
import { margins, mode, numbers, rows, square, subPlayModes, unpriced } from './build';

/**
 * The two spreads set different keys, so their order does not matter: 190 by 100, with margins 50
 * at the sides, 0 above and 50 below.
 */
const dice = { ...square(190, 100), ...margins(50, 0, 50), fontSize: 42 };
/**
 * For the 通选 rows, which consist of a single bar.
 */
const wide = { ...square(380, 120), fontSize: 42 };

/**
 * The two 胆拖 codes need a key although they are disabled below, because `sub` accepts only codes
 * found here.
 */
const instructions = {
  hz_hz: '猜3个号码相加的和，3-10为小，11-18为大',
  sth_tx: '对所有相同的三个号码(111、222、333、444、555、666)进行投注，任意号码开出，即为中奖。',
  sth_dx:
    '对相同的三个号码(111、222、333、444、555、666)中的任意一个或多个进行投注，所选号码开出即中奖。',
  sbth_bz: '从1-6中任选3个或多个号码,所选号码与开奖号码的3个号码相同,即为中奖。',
  sbth_dt: '',
  slh_tx: '对所有的3个相连号码(123、234、345、456)进行投注，任意号码开出，即为中奖。',
  eth_fx: '从11-66中任选1个或多个号码，选号与奖号(包含11-66，不限顺序)相同，即为中奖(不含豹子)。',
  eth_dx: '选择1对相同号码和1个不同号码投注，选号与奖号相同，即为中奖。',
  ebth_bz: '从1-6中任选2个或多个号码，所选号码与开奖号码任意2个号码相同，即为中奖。',
  ebth_dt: '',
};

/**
 * `disable` is false unless a call overrides it, as both 胆拖 entries do.
 */
const sub = subPlayModes(instructions, { carrierType: 'PlayModelCarrierA', disable: false });

/**
 * The sums run from 3 (1+1+1) to 18 (6+6+6), so 和值 has 16 sums and 4 shapes, 20 bars. Number keys
 * such as 11 in the last argument of `rows` become strings and so match the bar text '11'. 二同号 单选
 * joins two calls of `rows` because its rows differ in texts and margins, while one call gives all
 * its rows the same ones.
 */
export const K3: readonly PlayMode[] = [
  mode('hz', '和值', { check: true }, [
    sub(
      'hz_hz',
      '和值',
      rows(
        '和值',
        `大,小,单,双,${numbers(3, 18)}`,
        { ...square(190, 120), fontSize: 42 },
        unpriced,
        { 11: { width: 190, height: 120 }, 12: { width: 190, height: 120 } },
      ),
      { check: true, bonusType: 3 },
    ),
  ]),
  mode('sth', '三同号', { check: false }, [
    sub('sth_tx', '通选', rows('号码', '三同号通选', wide, { bar: '任意一个豹子号开出即中奖' }), {
      check: true,
    }),
    sub('sth_dx', '单选', rows('号码', '111,222,333,444,555,666', dice)),
  ]),
  mode('sbth', '三不同号', { check: false }, [
    sub('sbth_bz', '', rows('标准', '1,2,3,4,5,6', dice), { check: true }),
    sub('sbth_dt', '胆拖', rows('胆码,拖码', '1,2,3,4,5,6'), { disable: true }),
  ]),
  mode('slh', '三连号', { check: false }, [
    sub('slh_tx', '通选', rows('号码', '三连号通选', wide, { bar: '任意一个顺子号开出即中奖' }), {
      check: true,
    }),
  ]),
  mode('eth', '二同号', { check: false }, [
    sub('eth_fx', '复选', rows('号码', '11,22,33,44,55,66', dice), { check: true }),
    sub('eth_dx', '单选', [
      ...rows('同号', '11,22,33,44,55,66', {
        ...square(140, 90),
        ...margins(10, 0, 0),
        fontSize: 42,
      }),
      ...rows(
        '不同号',
        '1,2,3,4,5,6',
        { ...square(140, 90), ...margins(10, 0, 25), fontSize: 42 },
        {},
        { 2: { width: 140, height: 90, ...margins(10, 0, 25) } },
      ),
    ]),
  ]),
  mode('ebth', '二不同号', { check: false }, [
    sub('ebth_bz', '', rows('标准', '1,2,3,4,5,6', dice), { check: true }),
    sub('ebth_dt', '胆拖', rows('胆码,拖码', '1,2,3,4,5,6'), { disable: true }),
  ]),
];
