/*
 * Sets out the bets on a draw of five digits as plain data, built once on load. One full catalogue
 * is written out, a shorter one is selected from it with `vary`, and two further names point to
 * these same arrays. Besides rows of bars, some sub play modes carry a list of checkboxes for the
 * places that the bet covers. As in the other catalogues, codes, row names and bar texts are the
 * keys by which `mergeOdds` finds the server's prices.
 */
import type { PlayMode, SelectPosition } from '../PlayMode';
import { margins, mode, numbers, rows, square, subPlayModes, unpriced, vary } from './build';

/**
 * '0' to '9' without padding, ten bars.
 */
const digits = numbers(0, 9);
/**
 * Serves both as row names and, split at the commas, as the texts of the checkboxes in
 * `positions`.
 */
const places = '万位,千位,百位,十位,个位';
/**
 * Given to the digit rows of sub play modes without place checkboxes; those with a
 * `selectPositionList` leave it out.
 */
const tools = { quickTool: true };
const tile = square(190, 120);

/**
 * Returns all five places in the order of `places`, whatever the argument holds; `checked` only
 * decides which are ticked. For '十位,个位' the result is false, false, false, true, true. The test is
 * a plain substring search, which works because no place name is part of another.
 */
const positions = (checked: string): readonly SelectPosition[] =>
  places.split(',').map((text) => ({ text, check: checked.includes(text), type: 'checkbox' }));

/**
 * Five entries, not four: 万位 is in the list but starts unticked. `value` is the decimal weight of
 * the place, 10 to the power of 4 minus the index: 10000 for 万位, then 1000, 100, 10 and 1 for 个位.
 * The four 组选 entries of 任选四 share this one array, so a change in place would show in each of
 * them.
 */
const fourPlaces = positions('千位,百位,十位,个位').map((position, index) => ({
  ...position,
  value: 10 ** (4 - index),
}));

/**
 * The keys limit the codes that `sub` accepts, so a new sub play mode needs its text here first.
 * The rules are shown as text and not computed in this module. An example for 斗牛: of 1, 2, 7, 3, 5
 * the first three add up to 10 and the other two to 8, which is 牛八.
 */
const instructions = {
  dwd_dwd:
    '从万、千、百、十、个位任意位置上至少选择1个号码，所选号码与相应位置上的开奖号码一致，即为中奖。',
  wx_zxfs: '每位至少选择一个号码，竞猜开奖号码的全部五位，号码和位置都对应即中奖。',
  sx_zxfs: '每位至少选择一个号码，竞猜开奖号码的后四位，号码和位置都对应即中奖。',
  rxe_zxfs:
    '从万、千、百、十、个位中至少选择两个位置，至少各选1个号码组成一注，所选号码与开奖号码的指定位置上的号码相同，且顺序一致，即为中奖。',
  rxe_zuxfs:
    '从万、千、百、十、个位中至少选择两个位置，至少选择两个号码构成一注，所选号码与开奖号码的指定位置上的号码相同，顺序不限(不含对子号)，即为中奖。',
  qe_zxfs: '从万位、千位至少各选择1个号码，所选号码与相同位置上的开奖号码一致，即为中奖。',
  qe_zuxfs: '从0-9中选择2个数字组成一注，所选号码与开奖号码的前二位相同，顺序不限(不含对子)。',
  rxs_zxfs:
    '从万、千、百、十、个位中至少选择三个位置，至少各选1个号码组成一注，所选号码与开奖号码的指定位置上的号码相同，且顺序一致，即为中奖。',
  rxs_zsfs:
    '从万、千、百、十、个位中至少选择三个位置,至少选择两个号码，所选号码与开奖号码的指定位置上的号码相同（必须含对子），顺序不限，即为中奖。',
  rxs_zlfs:
    '从万、千、百、十、个位中至少选择三个位置,至少选择三个号码，所选号码与开奖号码的指定位置上的号码相同（不含对子），顺序不限，即为中奖。',
  qs_zxfs: '每位至少选择一个号码，竞猜开奖号码的前三位，选号和开奖号码位置相同，即为中奖。',
  qs_zsfs: '从0-9中选择2个数字组成两注，所选号码与开奖号码的前三位(必须含对子)相同，顺序不限。',
  qs_zlfs: '从0-9中任意选择3个号码组成一注，所选号码与开奖号码的前三位(不含对子)相同，顺序不限。',
  hs_zxfs: '每位至少选择一个号码，竞猜开奖号码的后三位，选号和开奖号码位置相同，即为中奖。',
  hs_zsfs: '从0-9中选择2个数字组成两注，所选号码与开奖号码的后三位(必须含对子)相同，顺序不限。',
  hs_zlfs: '从0-9中任意选择3个号码组成一注，所选号码与开奖号码的后三位(不含对子)相同，顺序不限。',
  rxsi_zxfs:
    '从万位、千位、百位、十位、个位中任意四个位置上各选1个号码组成1注，所选号码与开奖号码指定位置上的号码相同，且顺序一致，即为中奖。',
  rxsi_zx24:
    '从万、千、百、十、个位中至少选择四个位置,至少选择四个号码构成一注，所选号码与开奖号码指定位置上的号码相同，顺序不限，且开奖号码没有重复，即为中奖。',
  rxsi_zx12:
    '从万、千、百、十、个位中至少选择四个位置,从“二重号”中至少选择一个号码，“单号”中至少选择两个号码组成一注，所选号码与开奖号码指定位置上的号码相同，且所选的二重号码在开奖号码指定位置中出现2次，顺序不限，即为中奖。',
  rxsi_zx6:
    '从万、千、百、十、个位中至少选择四个位置,从“二重号”中至少选择两个号码组成一注，所选号码与开奖号码指定位置上的号码相同，且所选的2个二重号码在开奖号码指定位置中分别出现了2次，顺序不限，即为中奖。',
  rxsi_zx4:
    '从万、千、百、十、个位中至少选择四个位置,从“三重号”中至少选择一个号码，“单号”中至少选择一个号码组成一注，所选号码与开奖号码指定位置上的号码相同，且所选三重号码在在开奖号码指定位置中出现3次，顺序不限，即为中奖。',
  bdw_qsym: '从0-9中至少选择1个号码投注，竞猜开奖号码前三位中包含这个号码，包含即中奖。',
  bdw_qsem: '从0-9中至少选择2个号码投注，竞猜开奖号码前三位中包含这2个号码，包含即中奖',
  bdw_hsym: '从0-9中至少选择1个号码投注，竞猜开奖号码后三位中包含这个号码，包含即中奖。',
  bdw_hsem: '从0-9中至少选择2个号码投注，竞猜开奖号码后三位中包含这2个号码，包含即中奖.',
  bdw_qsiym: '从0-9中至少选择1个号码投注，竞猜开奖号码前四位中包含这个号码，包含即中奖。',
  bdw_qsiem: '从0-9中至少选择2个号码投注，竞猜开奖号码前四位中包含这2个号码，包含即中奖。',
  bdw_hsiym: '从0-9中至少选择1个号码投注，竞猜开奖号码后四位中包含这个号码，包含即中奖。',
  bdw_hsiem: '从0-9中至少选择2个号码投注，竞猜开奖号码后四位中包含这2个号码，包含即中奖。',
  bdw_wxym: '从0-9中至少选择1个号码投注，竞猜开奖号码中包含这个号码，包含即中奖。',
  bdw_wxem: '从0-9中至少选择2个号码投注，竞猜开奖号码中包含这2个号码，包含即中奖。',
  bdw_wxsm: '从0-9中至少选择3个号码投注，竞猜开奖号码中包含这3个号码，包含即中奖。',
  lm_dxds: '猜任意位置上的大小单双，0-4为小，5-9为大，选号与相同位置上的开奖号码形态一致即中奖。',
  lm_dn:
    '开奖5个号码任意3个号码相加成0、10、20的倍数，取剩余2个号码之和为1至9时形态为牛一至牛九（大于10时取个位数字为开奖形态牛一至牛九）2个号码相加之和为0或10时形态为牛牛，其他形态为没牛，牛大（牛六至牛牛），牛小（牛一至牛五），牛单（有牛且形态为奇数），牛双（有牛且形态为偶数），投注牛大、牛小、牛单、牛双若开出结果形态为没牛，皆为不中奖。',
  lm_sh:
    '四条：四个号码相同顺序不限，(不包含开奖形态五条)。葫芦：三个号码相同(三条)另外两个号码也相同(一对)顺序不限。顺子：从小到大排列为顺序(号码9、0、1可以相连)顺序不限。三条：三个号码相同另外两个不相同顺序不限。两对：两组相同号码顺序不限(不包含开奖形态五条)。一对：只有一组相同号码顺序不限。散号：开奖形态不是五条、四条、葫芦、三条、顺子、两对、一对的其它开奖号码。',
  lm_zh:
    '前三(万、千、百位)，中三(千、百、十位),后三(百、十、个位)。豹子：所选位置开出3个相同数字。顺子：所选位置不分顺序开出相连数字(数字9、0、1可以相连)。对子：所选位置开出2个相同数字(不含豹子)。半顺：所选位置任意2个数字相连(不含顺子、对子)。杂六：所选位置开奖形态不是豹子、对子、顺子、半顺的其他号码。',
  lm_zhdxds:
    '对开奖号码总和值形态进行投注，大于或等于23为大，小于或等于22为小，总和值是奇数为单，总和值是偶数为双。',
  lm_lh: '两个位置进行对比，前者大于后者为龙，小于后者为虎，相同为和。',
};

/**
 * The default is carrier B, unlike in the other catalogues, so most entries of 两面 name their own.
 */
const sub = subPlayModes(instructions, { carrierType: 'PlayModelCarrierB' });

/**
 * 五星 numbers its rows from 1 (万位) to 5 (个位); the other rows have no `rowNum`. The sub play modes
 * of 不定位 have the same row name and bars, so just their codes and names tell them apart. 龙虎斗 has
 * ten rows, one for each pair of the five places (5 × 4 / 2). In 两面, 大小单双 has one price for the
 * whole bet, while the others use `bonusType` 3 and lose the bars that the server does not price.
 * The bars of 总和 start without a `bonus`, which the merge adds.
 */
export const qxssc: readonly PlayMode[] = [
  mode('dwd', '定位胆', { check: true }, [
    sub('dwd_dwd', '定位胆', rows(places, digits, tools), { check: true, canRepeat: true }),
  ]),
  mode('wx', '五星', { check: false }, [
    sub(
      'wx_zxfs',
      '直选复式',
      rows(places, digits, tools).map((row, index) => ({ ...row, rowNum: index + 1 })),
      { check: true, canRepeat: true },
    ),
  ]),
  mode('sx', '四星', { check: false }, [
    sub('sx_zxfs', '直选复式', rows('千位,百位,十位,个位', digits, tools), {
      check: true,
      canRepeat: true,
    }),
  ]),
  mode('rxe', '任选二', { check: false }, [
    sub('rxe_zxfs', '直选复式', rows(places, digits, tools), { check: true, canRepeat: true }),
    sub('rxe_zuxfs', '组选复式', rows('组选', digits), {
      selectPositionList: positions('十位,个位'),
    }),
  ]),
  mode('qe', '前二', { check: false }, [
    sub('qe_zxfs', '直选复式', rows('万位,千位', digits, tools), { check: true, canRepeat: true }),
    sub('qe_zuxfs', '组选复式', rows('组选', digits, tools)),
  ]),
  mode('rxs', '任选三', { check: false }, [
    sub('rxs_zxfs', '直选复式', rows(places, digits, tools), { canRepeat: true }),
    sub('rxs_zsfs', '组三复式', rows('组三', digits), {
      selectPositionList: positions('百位,十位,个位'),
    }),
    sub('rxs_zlfs', '组六复式', rows('组六', digits), {
      selectPositionList: positions('百位,十位,个位'),
    }),
  ]),
  mode('qs', '前三', { check: false }, [
    sub('qs_zxfs', '直选复式', rows('万位,千位,百位', digits, tools), {
      check: true,
      canRepeat: true,
    }),
    sub('qs_zsfs', '组三复式', rows('组三', digits, tools)),
    sub('qs_zlfs', '组六复式', rows('组六', digits, tools)),
  ]),
  mode('hs', '后三', { check: false }, [
    sub('hs_zxfs', '直选复式', rows('百位,十位,个位', digits, tools), {
      check: true,
      canRepeat: true,
    }),
    sub('hs_zsfs', '组三复式', rows('组三', digits, tools)),
    sub('hs_zlfs', '组六复式', rows('组六', digits, tools)),
  ]),
  mode('rxsi', '任选四', { check: false }, [
    sub('rxsi_zxfs', '直选复式', rows(places, digits, tools), { check: true, canRepeat: true }),
    sub('rxsi_zx24', '组选24', rows('组选24', digits), { selectPositionList: fourPlaces }),
    sub('rxsi_zx12', '组选12', rows('二重号,单号', digits), {
      canRepeat: true,
      selectPositionList: fourPlaces,
    }),
    sub('rxsi_zx6', '组选6', rows('二重号', digits), { selectPositionList: fourPlaces }),
    sub('rxsi_zx4', '组选4', rows('三重号,单号', digits), {
      canRepeat: true,
      selectPositionList: fourPlaces,
    }),
  ]),
  mode('bdw', '不定位', { check: false }, [
    sub('bdw_qsym', '前三一码', rows('不定位', digits, tools), { check: true }),
    sub('bdw_qsem', '前三二码', rows('不定位', digits, tools)),
    sub('bdw_hsym', '后三一码', rows('不定位', digits, tools)),
    sub('bdw_hsem', '后三二码', rows('不定位', digits, tools)),
    sub('bdw_qsiym', '前四一码', rows('不定位', digits, tools)),
    sub('bdw_qsiem', '前四二码', rows('不定位', digits, tools)),
    sub('bdw_hsiym', '后四一码', rows('不定位', digits, tools)),
    sub('bdw_hsiem', '后四二码', rows('不定位', digits, tools)),
    sub('bdw_wxym', '五星一码', rows('不定位', digits, tools)),
    sub('bdw_wxem', '五星二码', rows('不定位', digits, tools)),
    sub('bdw_wxsm', '五星三码', rows('不定位', digits, tools)),
  ]),
  mode('lm', '两面', { check: true }, [
    sub(
      'lm_dxds',
      '大小单双',
      rows(places, '大,小,单,双', { ...square(150, 94), ...margins(20, 0, 0) }),
      { check: true, canRepeat: true, carrierType: 'PlayModelCarrierC' },
    ),
    sub(
      'lm_dn',
      '斗牛',
      rows(
        '斗牛',
        '没牛,牛一,牛二,牛三,牛四,牛五,牛六,牛七,牛八,牛九,牛牛,牛大,牛小,牛单,牛双',
        tile,
        unpriced,
      ),
      { canRepeat: true, carrierType: 'PlayModelCarrierA', bonusType: 3 },
    ),
    sub('lm_sh', '梭哈', rows('梭哈', '五条,四条,葫芦,顺子,三条,两对,一对,散号', tile, unpriced), {
      canRepeat: true,
      carrierType: 'PlayModelCarrierA',
      bonusType: 3,
    }),
    sub(
      'lm_zh',
      '组合',
      rows(
        '前三,中三,后三',
        '豹子,顺子,对子,半顺,杂六',
        { ...square(135, 100), ...margins(10, 0, 0), fontSize: 42 },
        unpriced,
      ),
      { canRepeat: true, carrierType: 'PlayModelCarrierC', bonusType: 3 },
    ),
    sub('lm_zhdxds', '总和', rows('总和', '大,小,单,双', tile), {
      canRepeat: true,
      carrierType: 'PlayModelCarrierA',
      bonusType: 3,
    }),
    sub(
      'lm_lh',
      '龙虎斗',
      rows(
        '万千位,万百位,万十位,万个位,千百位,千十位,千个位,百十位,百个位,十个位',
        '龙,虎,和',
        { ...square(190, 110), topMargin: 0, bottomMargin: 0 },
        unpriced,
      ),
      {
        check: true,
        canRepeat: true,
        carrierType: 'PlayModelCarrierC',
        bonusType: 3,
        maxUnitPrice: 1000,
      },
    ),
  ]),
];

/**
 * The same array under a second name, not a copy: an edit to `qxssc` changes both.
 */
export const pl5 = qxssc;

/**
 * Leaves out 五星, 四星 and 任选四 and keeps the other eight modes in this order. The key `rxe` checks
 * just the mode, because its sub play modes have longer codes and keep their own values. 定位胆 and
 * 两面 stay checked as well, so three modes are checked here.
 */
export const SSC = vary(qxssc, 'dwd,rxe,qe,rxs,qs,hs,bdw,lm', { rxe: true });

/**
 * The same array as `SSC`, so an override meant for one of them needs its own `vary` call.
 */
export const lhpl5 = SSC;
