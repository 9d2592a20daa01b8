/*
 * Checks that a streak's code, place and outcome become the right one-bet order, or none. The
 * helper builds the three inputs from JSON, so each case names only what matters to it. Content is
 * compared as exact text, because the number of "|" decides which row the bet is on.
 */
import { expect, it } from 'vitest';
import { LotteryInfo } from '../lottery/LotteryInfo';
import { LotteryLongDragon } from '../lottery/LotteryLongDragon';
import { RowBar } from '../playmodes/PlayMode';
import { createStreakOrder } from './createStreakOrder';

const create = (lotteryId: number, code: string, position: string, text: string, bonus = 1.98) =>
  createStreakOrder(
    LotteryInfo.fromJson({ id: lotteryId }),
    LotteryLongDragon.fromJson({ subPlayModeCode: code, longDragonPosition: position }),
    RowBar.fromJson({ text, bonus }),
  );

// With rows by place, each row ends with "|": 'ge' is the last of five, so four stand before 单 and
// one after it. A play mode with a single row gets the bare text.
it.each([
  [1029, 'lm_dxds', 'ge', '单', '两面-大小单双', '个位', '||||单|'],
  [1029, 'lm_dxds', 'wan', '大', '两面-大小单双', '万位', '大|||||'],
  [1029, 'lm_zhdxds', 'sum', '双', '两面-总和', '总和', '双'],
  [1042, 'lm_dxds', 'ten', '小', '两面-大小单双', '第十位', '|||||||||小|'],
  [1033, 'hz_hz', 'sum', '大', '和值-和值', '和值', '大'],
  [1023, 'hh_hh', 'sum', '单', '混合-混合', '混合', '单'],
])('bets in lottery %i on %s %s %s', (id, code, position, text, playMode, rowName, content) => {
  expect(create(id, code, position, text)).toMatchObject({
    bettingPlayMode: playMode,
    bettingSubPlayModeCode: code,
    rowCheckedBarList: [{ rowName, checkedBars: text }],
    bettingContent: content,
    totalCount: 1,
    totalMoney: 0,
    bettingEachMoney: 0,
    maxUserBonus: 1.98,
  });
});

// Each case spoils one input of a bet that is otherwise valid. 'guan' is a place in races, but not
// among the five digits.
it.each([
  ['a lottery without rules', 1080, 'lm_dxds', 'wan', 1.98],
  ['an unknown sub play mode', 1029, 'lm_lh', 'wan', 1.98],
  ['an unknown place', 1029, 'lm_dxds', 'guan', 1.98],
  ['no odds', 1029, 'lm_dxds', 'wan', 0],
])('makes no bet for %s', (_, id, code, position, bonus) => {
  expect(create(id, code, position, '大', bonus)).toBeUndefined();
});

it('bets on every rank of a race', () => {
  const positions = 'guan ya ji four five six seven eight nine ten'.split(' ');
  const names = '冠军 亚军 季军 第四位 第五位 第六位 第七位 第八位 第九位 第十位'.split(' ');
  // The ten "|" are split around the bet: at index 2, two come before 大 and eight after it.
  positions.forEach((position, index) => {
    expect(create(1042, 'lm_dxds', position, '大')).toMatchObject({
      rowCheckedBarList: [{ rowName: names[index] }],
      bettingContent: `${'|'.repeat(index)}大${'|'.repeat(10 - index)}`,
    });
  });
});
