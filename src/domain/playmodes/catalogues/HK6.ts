/*
 * Sets out the bets on a draw of 49 numbers as plain data, evaluated once when the module loads.
 * The constants hold bar texts and looks; `rows` turns them into rows, `sub` adds the rule text
 * and defaults, and `mode` groups the results. No real odds are kept here: `mergeOdds` later finds
 * the entries by code, row name and bar text and fills in the server's prices, so those strings
 * act as keys and not just as labels. Two variants are then derived from the finished catalogue
 * with `vary`.
 */
import type { PlayMode } from '../PlayMode';
import { mode, numbers, rows, square, subPlayModes, unpriced, vary } from './build';

/**
 * Padded to two digits: 1 becomes '01', and the last text is '49'.
 */
const balls = numbers(1, 49, 2);
/**
 * `rows` splits at the comma without trimming. A space after a comma would become part of the
 * bar's text and break the exact match with the server's text.
 */
const zodiac = '鼠,牛,虎,兔,龙,蛇,马,羊,猴,鸡,狗,猪';
/**
 * Last digits of a number. 特码头尾数 adds the heads 0 to 4, since 49 is the highest number, which
 * gives 15 bars.
 */
const tails = '尾0,尾1,尾2,尾3,尾4,尾5,尾6,尾7,尾8,尾9';
const faces = '大,小,单,双,和大,和小,和单,和双,尾大,尾小,红波,绿波,蓝波';
const round = { barShape: 'round' };
const tile = square(190, 120);
/**
 * `barShape` has to follow the spread, or the 'square' from `tile` would win.
 */
const animal = { ...tile, barShape: 'animal', fontSize: 42 };
/**
 * `labelBars` replaces `bar` with the server's text for the same sign, and keeps this one if that
 * text is blank.
 */
const sign = { ...unpriced, bar: '' };
/**
 * With type 3, `mergeOdds` keeps just the bars that the server has priced above 0, in the server's
 * order. A bar with odds 0 disappears from the row.
 */
const perBar = { bonusType: 3 };
/**
 * Odds of a whole row, used with `bonusType` 4. The merge replaces the array as a whole and not
 * entry by entry, so the server's length counts. Both 合肖 rows share this one array; don't change
 * it in place.
 */
const oddsByCount = Array.from({ length: 12 }, () => 0);

/**
 * The keys form the type of the codes that `sub` accepts, so a sub play mode without a rule text
 * does not compile. The reverse is not checked: a text that no sub play mode uses goes unnoticed.
 * A key need not start with the code of its mode, as `zm_zm1` belongs to `zm1-6`.
 */
const instructions = {
  txzxyxzx_tx: '当期开奖的特码对应的生肖是投注生肖，即为中奖。',
  txzxyxzx_zx: '开奖的前6个号码，其中有一个号码在投注的生肖范围内，即中奖。',
  txzxyxzx_yx: '至少选择一个生肖组成一注，当期开奖号码任意一个号码对应的生肖在所选范围内，即中奖。',
  txzxyxzx_zhongx: '从2肖～7肖中选1个组成1注，所选投注组合与开奖号码对应的生肖总数相同，即为中奖。',
  tm_dm: '从01-49中选择一个号码组成一注，所选号码包含开奖号码最后一位，即为中奖。',
  tm_hh:
    '至少选择1个形态组成一注，大、小、单、双：1~24为小，25~48为大，奇数为单，偶数为双，和大、和小、和单、和双：特码2个号码相加1~6为小，7~12为大，奇数为单，偶数为双，尾大、尾小：特码个位数值0~4为小，5~9为大，大单、大双、小单、小双：1~24为小，25~48为大，奇数为单，偶数为双。',
  sb_qsb: '选取的波色与开奖号码最多的波色一致，即为中奖。',
  sb_tmsb: '选取的波色与开奖号码特码的波色一致，即为中奖。',
  sb_tmbb:
    '以特码的色波与特大、特小、特单、特双为一个投注组合，当期特码开出符合投注组合，即中奖，特码49时为和局',
  sb_tmbbb:
    '以特码的色波和特大小及特单双为一个投注组合，当期特码开出符合投注组合，即中奖，特码49时为和局',
  hx_z: '选2-11个生肖为一个组合，若开奖号码的特别码（特别码为49视为和局）对应生肖在所选生肖范围内，即为中奖。',
  hx_bz:
    '选2-10个生肖为一个组合，若开奖号码的特别码（特别码为49视为和局）对应生肖不在所选生肖范围内，即为中奖。',
  zm_zhengma: '从01~49中至少选一个号码组成一注，开奖号码前六位包含所选号码，即中奖。',
  zm_zm1: '对开奖的第一位号码形态进行投注，形态相同即中奖。(开奖号码为49时，除色波以外皆为和局)',
  zm_zm2: '对开奖的第二位号码形态进行投注，形态相同即中奖。(开奖号码为49时，除色波以外皆为和局)',
  zm_zm3: '对开奖的第三位号码形态进行投注，形态相同即中奖。(开奖号码为49时，除色波以外皆为和局)',
  zm_zm4: '对开奖的第四位号码形态进行投注，形态相同即中奖。(开奖号码为49时，除色波以外皆为和局)',
  zm_zm5: '对开奖的第五位号码形态进行投注，形态相同即中奖。(开奖号码为49时，除色波以外皆为和局)',
  zm_zm6: '对开奖的第六位号码形态进行投注，形态相同即中奖。(开奖号码为49时，除色波以外皆为和局)',
  tws_tmtws:
    '至少选择一个特码头数或尾数进行投注，所选的头数或尾数与开奖特码头数或尾数一致，即为中奖。',
  tws_zmtws:
    '从正码和特码中至少选择一个尾数进行投注，所选尾数与开奖正码和特码中任意一个尾数一致，即为中奖（所选尾数与当期开奖多个尾数相同只计一次中奖）',
  lxlw_elx: '选两个生肖组成一注，所选投注组合在当期开奖号码所对应的生肖中，即中奖。',
  lxlw_slx: '选三个生肖组成一注，所选投注组合在当期开奖号码所对应的生肖中，即中奖。',
  lxlw_silx: '选四个生肖组成一注，所选投注组合在当期开奖号码所对应的生肖中，即中奖。',
  lxlw_wlx: '选五个生肖组成一注，所选投注组合在当期开奖号码所对应的生肖中，即中奖。',
  lxlw_ewp: '从尾0~9中选两个组成一注，所选投注组合在当期开奖号码所对应的尾数中，即中奖。',
  lxlw_swp: '从尾0~9中选三个组成一注，所选投注组合在当期开奖号码所对应的尾数中，即中奖。',
  lxlw_siwp: '从尾0~9中选四个组成一注，所选投注组合在当期开奖号码所对应的尾数中，即中奖。',
  lxlw_wwp: '从尾0~9中选五个组成一注，所选投注组合在当期开奖号码所对应的尾数中，即中奖。',
  lm_siqz: '从01~49中选四个为一注，如四个号码都是开奖号码的正码，即中奖。',
  lm_sqz: '从01~49中选三个为一注，如三个号码都是开奖号码的正码，即中奖。',
  lm_sze: '从01~49选取三个号码为一组，若其中2个或3个是开奖号码的正码，即为中奖。',
  lm_eqz: '从01~49中选择2个号码组成一注，2个号码都是开奖号码之正码，即为中奖。',
  lm_ezt: '从01~49中选二个为一注，所选投注组合都是开奖号码，即中奖。',
  lm_tc: '从01~49中选二个为一注，其中一个是正码，一个是特码，即中奖。',
  zxbz_wbz: '从01~49中选五个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  zxbz_lbz: '从01~49中选六个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  zxbz_qbz: '从01~49中选七个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  zxbz_bbz: '从01~49中选八个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  zxbz_jbz: '从01~49中选九个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  zxbz_sbz: '从01~49中选十个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  zxbz_sybz: '从01~49中选十一个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  zxbz_sebz: '从01~49中选十二个为一注，所选投注组合都不在开奖号码范围内，即中奖。',
  liangmian_xm:
    '总大、总小、总单、总双：开奖7个号码相加，大于等于175为总大，小于等于174为总小，奇数为单，偶数为双。特天肖：兔,马,猴,猪,牛,龙。特地肖：鼠,虎,蛇,羊,鸡,狗。特家肖：羊,马,牛,猪,狗,鸡。特野肖：猴,蛇,龙,兔,虎,鼠。特前肖：鼠,牛,虎,兔,龙,蛇。特后肖：马,羊,猴,鸡,狗,猪(特码为49时，此类生肖玩法视为和局)。',
};

const sub = subPlayModes(instructions, { carrierType: 'PlayModelCarrierA' });

/**
 * `bonusType` decides where the merge puts the odds: on each bar for 3, on the row for 4, and on
 * the sub play mode for 1 (the default) and 2. That is why the 合肖 bars carry a label but no
 * `bonus`. A further sub play mode with zodiac bars also needs its code in `signCodes` of
 * mergeOdds, or the server's numbers for each sign are not copied to its bars.
 */
export const HK6: readonly PlayMode[] = [
  mode('txzxyxzx', '特肖正肖一肖总肖', { check: false }, [
    sub('txzxyxzx_tx', '特肖', rows('特肖', zodiac, animal, sign), perBar),
    sub('txzxyxzx_zx', '正肖', rows('正肖', zodiac, animal, sign), perBar),
    sub('txzxyxzx_yx', '一肖', rows('一肖', zodiac, animal, sign), perBar),
    sub(
      'txzxyxzx_zhongx',
      '总肖',
      rows('总肖', '234肖,5肖,6肖,7肖,总肖单,总肖双', tile, unpriced),
      perBar,
    ),
  ]),
  mode('tm', '特码', { check: true }, [
    sub('tm_dm', '单码', rows('特码', balls, round), { check: true }),
    sub(
      'tm_hh',
      '混合',
      rows('混合', '大,小,单,双,和大,和小,和单,和双,尾大,尾小,大单,小单,大双,小双', tile, unpriced),
      perBar,
    ),
  ]),
  mode('sb', '色波', { check: false }, [
    sub('sb_qsb', '七色波', rows('七色波', '红波,绿波,蓝波,和局', tile, unpriced), {
      check: true,
      bonusType: 3,
    }),
    sub('sb_tmsb', '特码色波', rows('特码色波', '红波,绿波,蓝波', tile, unpriced), perBar),
    sub(
      'sb_tmbb',
      '特码半波',
      rows(
        '特码半波',
        '红单,红双,红大,红小,绿单,绿双,绿大,绿小,蓝单,蓝双,蓝大,蓝小',
        tile,
        unpriced,
      ),
      perBar,
    ),
    sub(
      'sb_tmbbb',
      '特码半半波',
      rows(
        '特码半半波',
        '红大单,红大双,红小单,红小双,绿大单,绿大双,绿小单,绿小双,蓝大单,蓝大双,蓝小单,蓝小双',
        tile,
        unpriced,
      ),
      perBar,
    ),
  ]),
  mode('hx', '合肖', { check: false }, [
    sub('hx_z', '合肖中', rows('合肖中', zodiac, { ...animal, bonus: oddsByCount }, { bar: '' }), {
      check: true,
      bonusType: 4,
    }),
    sub(
      'hx_bz',
      '合肖不中',
      rows('合肖不中', zodiac, { ...animal, bonus: oddsByCount }, { bar: '' }),
      { bonusType: 4 },
    ),
  ]),
  mode('zm', '正码', { check: false }, [
    sub('zm_zhengma', '正码', rows('正码', balls, round), { check: true }),
  ]),
  mode('zm1-6', '正码1-6', { check: false }, [
    sub('zm_zm1', '正码1', rows('正码1', faces, tile, unpriced), { check: true, bonusType: 3 }),
    sub('zm_zm2', '正码2', rows('正码2', faces, tile, unpriced), perBar),
    sub('zm_zm3', '正码3', rows('正码3', faces, tile, unpriced), perBar),
    sub('zm_zm4', '正码4', rows('正码4', faces, tile, unpriced), perBar),
    sub('zm_zm5', '正码5', rows('正码5', faces, tile, unpriced), perBar),
    sub('zm_zm6', '正码6', rows('正码6', faces, tile, unpriced), perBar),
  ]),
  mode('tws', '头尾数', { check: false }, [
    sub(
      'tws_tmtws',
      '特码头尾数',
      rows('特码头尾数', `${tails},头0,头1,头2,头3,头4`, tile, unpriced),
      { check: true, bonusType: 3 },
    ),
    sub('tws_zmtws', '正特码尾数', rows('正特码尾数', tails, tile, unpriced), perBar),
  ]),
  mode('lxlw', '连肖连尾', { check: false }, [
    sub('lxlw_elx', '二肖连', rows('二肖连', zodiac, animal, sign), { check: true, bonusType: 3 }),
    sub('lxlw_slx', '三肖连', rows('三肖连', zodiac, animal, sign), perBar),
    sub('lxlw_silx', '四肖连', rows('四肖连', zodiac, animal, sign), perBar),
    sub('lxlw_wlx', '五肖连', rows('五肖连', zodiac, animal, sign), perBar),
    sub('lxlw_ewp', '二尾碰', rows('二尾碰', tails, tile)),
    sub('lxlw_swp', '三尾碰', rows('三尾碰', tails, tile)),
    sub('lxlw_siwp', '四尾碰', rows('四尾碰', tails, tile)),
    sub('lxlw_wwp', '五尾碰', rows('五尾碰', tails, tile)),
  ]),
  mode('lm', '连码', { check: false }, [
    sub('lm_siqz', '四全中', rows('四全中', balls, round), { check: true }),
    sub('lm_sqz', '三全中', rows('三全中', balls, round)),
    sub('lm_sze', '三中二', rows('三中二', balls, round), { bonusType: 2 }),
    sub('lm_eqz', '二全中', rows('二全中', balls, round)),
    sub('lm_ezt', '二中特', rows('二中特', balls, round), { bonusType: 2 }),
    sub('lm_tc', '特串', rows('特串', balls, round)),
  ]),
  mode('zxbz', '自选不中', { check: false }, [
    sub('zxbz_wbz', '五不中', rows('五不中', balls, round), { check: true }),
    sub('zxbz_lbz', '六不中', rows('六不中', balls, round)),
    sub('zxbz_qbz', '七不中', rows('七不中', balls, round)),
    sub('zxbz_bbz', '八不中', rows('八不中', balls, round)),
    sub('zxbz_jbz', '九不中', rows('九不中', balls, round)),
    sub('zxbz_sbz', '十不中', rows('十不中', balls, round)),
    sub('zxbz_sybz', '十一不中', rows('十一不中', balls, round)),
    sub('zxbz_sebz', '十二不中', rows('十二不中', balls, round)),
  ]),
  mode('liangmian', '两面', { check: false }, [
    sub(
      'liangmian_xm',
      '选码',
      rows('选码', '总大,总小,总单,总双,特天肖,特地肖,特前肖,特后肖,特家肖,特野肖', tile, unpriced),
      { check: true, canRepeat: true, bonusType: 3 },
    ),
  ]),
];

/**
 * The ten modes of `HK6` in their present order. 'zm1-6' is one code, not a range. A mode added to
 * `HK6` reaches the two variants below only if its code is added here, and a code that `HK6` lacks
 * is skipped without an error.
 */
const codes = 'txzxyxzx,tm,sb,hx,zm,zm1-6,tws,lxlw,zxbz,liangmian';

/**
 * Equal in content to `HK6`, as no check is overridden. The modes and sub play modes are new
 * objects, but their rows are shared with `HK6`.
 */
export const amhk6 = vary(HK6, codes);

/**
 * Moves the preselection from 特码 单码 to 一肖. Modes and sub play modes are looked up in the same map
 * by exact code, so each level needs its own key: `tm` alone would leave `tm_dm` checked. An
 * explicit false counts, because `vary` falls back to the catalogue's value only for a code
 * without a key.
 */
export const wfhk6 = vary(HK6, codes, {
  txzxyxzx: true,
  txzxyxzx_yx: true,
  tm: false,
  tm_dm: false,
});
