/*
 * Sets out the bets on the finishing order of ten numbers as plain data, built once on load. The
 * place names serve as row names, by which the merge later finds the server's row for each place.
 * Most looks and limits are defaults that single entries override.
 */
import type { PlayMode } from '../PlayMode';
import { duels, margins, mode, numbers, rows, square, subPlayModes, unpriced } from './build';

/**
 * '01' to '10': padding changes the first nine and leaves 10 as it is.
 */
const balls = numbers(1, 10, 2);
const places = '冠军,亚军,季军,第四名,第五名,第六名,第七名,第八名,第九名,第十名';
const tools = { barShape: 'round', quickTool: true };

const instructions = {
  qy_zxfs: '从冠军位置上至少选择一个号码组成一注，选号和开奖号码一致即中奖。',
  dwd_dwd:
    '从冠军、亚、季、四、五、六、七、八、九、十任意位置上选择1个或多个号码，所选号码与相同位置上的开奖号码一致，即为中奖。',
  lm_dxds:
    '至少选择1个号码进行投注，选号和开奖号码一致即为中奖，1~5为小，6~10为大，奇数为单，偶数为双。',
  lm_gyhz:
    '从大、小、单、双、小双、小单、大双、大单和3~19位置上至少选择一个号码与冠军、亚军开奖号码相加的和一致即为中奖3~11为小，12~19为大，奇数为单，偶数为双',
  lm_qstx:
    '至少选择前三名的一种形态进行投注，选号和开奖号码一致即为中奖，1~5为小，6~10为大，奇数为单，偶数为双。',
  lm_lh: '两个位置进行对比，开奖位置号码，前者大于后者为龙，小于后者为虎。',
};

/**
 * Carrier A is the default here; entries with several rows, and 直选复式, name another one.
 */
const sub = subPlayModes(instructions, { carrierType: 'PlayModelCarrierA', disable: false });

/**
 * 冠亚和值 adds two different numbers, so the sums run from 3 (1+2) to 19 (9+10): 17 sums and 8
 * shapes, 25 bars. Its explicit `disable: undefined` replaces the default false, since a spread
 * copies undefined too. In 龙虎斗 each key is the row's name and the pair labels its bars: in
 * '冠军|第十', 龙 shows 冠军 and 虎 shows 第十. A `maxUnitPrice` of 1000 holds until the server sends its
 * own.
 */
export const PK10: readonly PlayMode[] = [
  mode('qy', '前一', { check: false }, [
    sub('qy_zxfs', '直选复式', rows('冠军', balls, tools), {
      check: true,
      canRepeat: true,
      carrierType: 'PlayModelCarrierB',
      maxUnitPrice: 1000,
    }),
  ]),
  mode('dwd', '定位胆', { check: true }, [
    sub('dwd_dwd', '定位胆', rows(places, balls, tools), {
      check: true,
      canRepeat: true,
      carrierType: 'PlayModelCarrierB',
      maxUnitPrice: 1000,
    }),
  ]),
  mode('lm', '两面', { check: true }, [
    sub(
      'lm_dxds',
      '大小单双',
      rows(places, '大,小,单,双', { ...square(150, 94), ...margins(20, 0, 0) }),
      { check: true, canRepeat: true, carrierType: 'PlayModelCarrierC' },
    ),
    sub(
      'lm_gyhz',
      '冠亚和值',
      rows('和值', `大,小,单,双,大双,小双,大单,小单,${numbers(3, 19)}`, square(190, 120), unpriced),
      { canRepeat: true, bonusType: 3, disable: undefined },
    ),
    sub(
      'lm_qstx',
      '前三特选',
      rows('前三', '全大,全小,全单,全双', { ...square(190, 100), ...margins(20, 0, 25) }),
      { canRepeat: true },
    ),
    sub(
      'lm_lh',
      '龙虎斗',
      duels({
        '冠军|第十': ['冠军', '第十'],
        '亚军|第九': ['亚军', '第九'],
        '季军|第八': ['季军', '第八'],
        '第四|第七': ['第四', '第七'],
        '第五|第六': ['第五', '第六'],
      }),
      { canRepeat: true, carrierType: 'PlayModelCarrierD' },
    ),
  ]),
];
