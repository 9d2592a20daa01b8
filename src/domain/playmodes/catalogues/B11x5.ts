/*
 * Builds the play modes of the 11x5 family as plain data, plus a variant with another order and
 * other defaults. Each sub play mode combines a code, which also selects its instruction, with a
 * name, its rows of bars and the options that differ from the shared ones. The result carries no
 * odds from the server. Codes and labels must stay equal to the server's, and the digests in
 * PlayModeData.test.ts fail after any change to the content, even to an instruction.
 */
import type { PlayMode } from '../PlayMode';
import { duels, margins, mode, numbers, rows, square, subPlayModes, unpriced, vary } from './build';

/**
 * The rows of numbers all use this one range. Its labels end up in the content of bets, so a
 * change here reaches almost every play mode below.
 */
const balls = numbers(1, 11, 2);
/**
 * One row per place, in the order of the draw. 定位胆 and the 大小单双 of 两面 share it, so both cover the
 * same five places.
 */
const places = '第一位,第二位,第三位,第四位,第五位';
/**
 * For rows where numbers are picked freely. The 胆拖 rows and the 两面 panels go without it.
 */
const tools = { quickTool: true };

/**
 * Keyed by the codes passed to sub below, so a renamed code must change in both places. The texts
 * also state the rules for ties. In 大小单双 an 11 is a tie, which leaves 1 to 5 as small and 6 to 10
 * as large. In 总和 the tie is 30, the middle of the possible sums: five different balls give at
 * least 1+2+3+4+5 = 15 and at most 7+8+9+10+11 = 45.
 */
const instructions = {
  qs_zxfs:
    '从第一位、第二位、第三位中至少选择1个不同的号码组成一注，选号与开奖号码前3位号码相同，且顺序一致，即为中奖。',
  qs_zuxfs:
    '从11个号码中选择3个或多个号码，所选号码与当期5个开奖号码中的前3个号码相同，顺序不限，即为中奖。',
  qs_zuxdt:
    '从01-11中选择3个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共3个号码。所选单注号码与当期5个开奖号码中的前3个号码相同，顺序不限，即为中奖。',
  zs_zxfs:
    '从第二位、第三位、第四位中至少选择1个不同的号码组成一注，选号和开奖号码中间3位号码相同，且顺序一致，即为中奖。',
  zs_zuxfs:
    '从11个号码中选择3个或多个号码，所选号码与当期5个开奖号码中的中间3个号码相同，顺序不限，即为中奖。',
  zs_zuxdt:
    '从01-11中选择3个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共3个号码。所选单注号码与当期5个开奖号码中的中间3个号码相同，顺序不限，即为中奖。',
  hs_zxfs:
    '从第三位、第四位、第五位中至少选择1个不同的号码组成一注，选号和开奖号码后3位号码相同，且顺序一致，即为中奖。',
  hs_zuxfs:
    '从11个号码中选择3个或多个号码，所选号码与当期5个开奖号码中的后3个号码相同，顺序不限，即为中奖。',
  hs_zuxdt:
    '从01-11中选择3个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共3个号码。所选单注号码与当期5个开奖号码中的后3个号码相同，顺序不限，即为中奖。',
  qe_zxfs:
    '从第一位、第二位中至少选择2个不同的号码组成一注，选号和开奖号码前2位号码相同，且顺序一致，即为中奖。',
  qe_zuxfs:
    '从01-11个号码中选择2个或多个号码，所选号码与当期5个开奖号码中的前2个号码相同，顺序不限，即为中奖。',
  qe_zuxdt:
    '从01-11中选择2个或多个号码进行投注，每注需至少包括1个胆码及1个拖码。所选单注号码与当期5个开奖号码中的前2个号码相同，顺序不限，即为中奖。',
  he_zxfs:
    '从第四位、第五位中至少选择2个不同的号码组成一注，选号和开奖号码后2位号码相同，且顺序一致，即为中奖。',
  he_zuxfs:
    '从01-11个号码中选择2个或多个号码，所选号码与当期5个开奖号码中的后2个号码相同，顺序不限，即为中奖。',
  he_zuxdt:
    '从01-11中选择2个或多个号码进行投注，每注需至少包括1个胆码及1个拖码。所选单注号码与当期5个开奖号码中的后2个号码相同，顺序不限，即为中奖。',
  bdw_qsw: '从01~11号码中至少选择1个号码，组成一注，开奖号码前3位包含所选号码，即为中奖。',
  bdw_zsw: '从01~11号码中至少选择1个号码，组成一注，开奖号码中间3位包含所选号码，即为中奖。',
  bdw_hsw: '从01~11号码中至少选择1个号码，组成一注，开奖号码后3位包含所选号码，即为中奖。',
  dwd_dwd:
    '从第一位至第五位中，任意1个或多个位置上选择1个或1个以上号码，投注号码与相同位置上的开奖号码对位一致，即为中奖。',
  rxfs_rxyzy:
    '从11个号码中选择1个或多个号码，每注由1个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxfs_rxeze:
    '从11个号码中选择2个或多个号码，每注由2个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxfs_rxszs:
    '从11个号码中选择3个或多个号码，每注由3个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxfs_rxsizsi:
    '从11个号码中选择4个或多个号码，每注由4个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxfs_rxwzw:
    '从11个号码中选择5个或多个号码，每注由5个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxfs_rxlzw:
    '从11个号码中选择6个或多个号码，每注由6个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxfs_rxqzw:
    '从11个号码中选择7个或多个号码，每注由7个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxfs_rxbzw:
    '从11个号码中选择8个或多个号码，每注由8个号码组成，只要当期的5个开奖号码中包含所选号码，即为中奖。',
  rxdt_rxeze:
    '从01-11中选出2个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共2个号码。只要当期5个开奖号码中包含所选投注号码，即为中奖。',
  rxdt_rxszs:
    '从01-11中选出3个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共3个号码。只要当期5个开奖号码中包含所选投注号码，即为中奖。',
  rxdt_rxsizsi:
    '从01-11中选出4个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共4个号码。只要当期5个开奖号码中包含所选投注号码，即为中奖。',
  rxdt_rxwzw:
    '从01-11中选出5个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共5个号码。只要当期5个开奖号码中包含所选投注号码，即为中奖。',
  rxdt_rxlzw:
    '从01-11中选出6个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共6个号码。只要当期5个开奖号码中包含所选投注号码，即为中奖。',
  rxdt_rxqzw:
    '从01-11中选出7个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共7个号码。只要当期5个开奖号码中包含所选投注号码，即为中奖。',
  rxdt_rxbzw:
    '从01-11中选出8个或多个号码进行投注，每注需至少包括1个胆码及1个拖码，共8个号码。只要当期5个开奖号码中包含所选投注号码，即为中奖。',
  lm_dxds:
    '至少选择一个位置一个号码进行投注，选号和开奖号码一致即为中奖，1~5为小，6~10为大，奇数为单，偶数为双，投注号码位置上出现11是为和局。',
  lm_lh: '两个位置进行对比，开奖位置号码，前者大于后者为龙，小于后者为虎。',
  lm_zh:
    '至少选择一个号码投注，开奖号码总和大于30即中总和大，小于30即中总和小，开奖号码总和奇数为单，偶数为双，开奖号码总和尾数0~4尾小，5~9尾大，开奖号码总和为30时，视为和局。',
  lm_qwzy:
    '从01~11中任意选择1个或多个号码进行投注，开奖号码中包含选号，即为中奖，含有多个投注号码则中奖累计。',
};

/**
 * Panel B suits the plain rows of numbers. The 两面 entries name another carrierType in their own
 * options.
 */
const sub = subPlayModes(instructions, { carrierType: 'PlayModelCarrierB' });

/**
 * Both 定位胆 and 两面 are checked, which is no conflict: the menu splits off the play mode with code
 * lm and looks for a default in each list separately. Within a list the first checked play mode
 * with a checked sub play mode wins, so a second checked one among the official modes would have
 * an effect only if it came earlier. 龙虎 lists all ten pairs of the five places. 总和 has bonusType
 * 3, so its odds are read from the bars.
 */
export const B11x5: readonly PlayMode[] = [
  mode('sm', '三码', { check: false }, [
    sub('qs_zxfs', '前三直选复式', rows('第一位,第二位,第三位', balls, tools), {
      check: true,
      canRepeat: true,
    }),
    sub('qs_zuxfs', '前三组选复式', rows('组选', balls, tools)),
    sub('qs_zuxdt', '前三组选胆拖', rows('胆码,拖码', balls)),
    sub('zs_zxfs', '中三直选复式', rows('第二位,第三位,第四位', balls, tools), { canRepeat: true }),
    sub('zs_zuxfs', '中三组选复式', rows('组选', balls, tools)),
    sub('zs_zuxdt', '中三组选胆拖', rows('胆码,拖码', balls)),
    sub('hs_zxfs', '后三直选复式', rows('第三位,第四位,第五位', balls, tools), { canRepeat: true }),
    sub('hs_zuxfs', '后三组选复式', rows('组选', balls, tools)),
    sub('hs_zuxdt', '后三组选胆拖', rows('胆码,拖码', balls)),
  ]),
  mode('em', '二码', { check: false }, [
    sub('qe_zxfs', '前二直选复式', rows('第一位,第二位', balls, tools), {
      check: true,
      canRepeat: true,
    }),
    sub('qe_zuxfs', '前二组选复式', rows('组选', balls, tools)),
    sub('qe_zuxdt', '前二组选胆拖', rows('胆码,拖码', balls)),
    sub('he_zxfs', '后二直选复式', rows('第四位,第五位', balls, tools), { canRepeat: true }),
    sub('he_zuxfs', '后二组选复式', rows('组选', balls, tools)),
    sub('he_zuxdt', '后二组选胆拖', rows('胆码,拖码', balls)),
  ]),
  mode('bdw', '不定位', { check: false }, [
    sub('bdw_qsw', '前三位', rows('前三位', balls, tools), { check: true }),
    sub('bdw_zsw', '中三位', rows('中三位', balls, tools)),
    sub('bdw_hsw', '后三位', rows('后三位', balls, tools)),
  ]),
  mode('dwd', '定位胆', { check: true }, [
    sub('dwd_dwd', '定位胆', rows(places, balls, tools), { check: true, canRepeat: true }),
  ]),
  mode('rxfs', '任选复式', { check: false }, [
    sub('rxfs_rxyzy', '任选一中一', rows('一中一', balls, tools), { check: true }),
    sub('rxfs_rxeze', '任选二中二', rows('二中二', balls, tools)),
    sub('rxfs_rxszs', '任选三中三', rows('三中三', balls, tools)),
    sub('rxfs_rxsizsi', '任选四中四', rows('四中四', balls, tools)),
    sub('rxfs_rxwzw', '任选五中五', rows('五中五', balls, tools)),
    sub('rxfs_rxlzw', '任选六中五', rows('六中五', balls, tools)),
    sub('rxfs_rxqzw', '任选七中五', rows('七中五', balls, tools)),
    sub('rxfs_rxbzw', '任选八中五', rows('八中五', balls, tools)),
  ]),
  mode('rxdt', '任选胆拖', { check: false }, [
    sub('rxdt_rxeze', '任选二中二', rows('胆码,拖码', balls), { check: true }),
    sub('rxdt_rxszs', '任选三中三', rows('胆码,拖码', balls)),
    sub('rxdt_rxsizsi', '任选四中四', rows('胆码,拖码', balls)),
    sub('rxdt_rxwzw', '任选五中五', rows('胆码,拖码', balls)),
    sub('rxdt_rxlzw', '任选六中五', rows('胆码,拖码', balls)),
    sub('rxdt_rxqzw', '任选七中五', rows('胆码,拖码', balls)),
    sub('rxdt_rxbzw', '任选八中五', rows('胆码,拖码', balls)),
  ]),
  mode('lm', '两面', { check: true }, [
    sub(
      'lm_dxds',
      '大小单双',
      rows(places, '大,小,单,双', { ...square(150, 94), ...margins(20, 0, 0) }),
      { check: true, carrierType: 'PlayModelCarrierC' },
    ),
    sub(
      'lm_lh',
      '龙虎',
      duels({
        ' 一二位': ['第一', '第二'],
        一三位: ['第一', '第三'],
        一四位: ['第一', '第四'],
        一五位: ['第一', '第五'],
        二三位: ['第二', '第三'],
        二四位: ['第二', '第四'],
        二五位: ['第二', '第五'],
        三四位: ['第三', '第四'],
        三五位: ['第三', '第五'],
        四五位: ['第四', '第五'],
      }),
      { carrierType: 'PlayModelCarrierD' },
    ),
    sub(
      'lm_zh',
      '总和',
      rows(
        '总和',
        '总和大,总和小,总和单,总和双,总尾大,总尾小',
        { ...square(190, 120), ...margins(100, 0, 25) },
        unpriced,
      ),
      { carrierType: 'PlayModelCarrierA', bonusType: 3 },
    ),
    sub(
      'lm_qwzy',
      '全五中一',
      rows('号码', balls, { ...square(190, 120), ...margins(20, 0, 25) }),
      { carrierType: 'PlayModelCarrierA' },
    ),
  ]),
];

/**
 * Names the same seven play modes in another order and opens on 任选二中二. Both false flags are
 * needed, because the first checked entry wins: 定位胆 now comes before 任选复式, and 任选一中一 comes before
 * 任选二中二. The check of dwd_dwd itself can stay, since a default needs the play mode and the sub
 * play mode to be checked.
 */
export const wf11x5 = vary(B11x5, 'dwd,rxfs,em,sm,bdw,rxdt,lm', {
  dwd: false,
  rxfs: true,
  rxfs_rxyzy: false,
  rxfs_rxeze: true,
});
