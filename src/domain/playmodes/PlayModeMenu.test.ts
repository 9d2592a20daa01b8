/*
 * Runs the menu functions on the built-in catalogues, so a changed default, order or name there
 * can fail these tests too. The first test splits each catalogue and looks up the entry that each
 * list opens on. The others check the grouped menu and the quick-three menu, the latter with and
 * without odds.
 */
import { expect, it } from 'vitest';
import type { PlayMode } from './PlayMode';
import { loadCatalogue } from './PlayModeData';
import { PlayModeMenu } from './PlayModeMenu';

/**
 * An empty list also resolves to 0, 0, and the lookup then gives undefined. That is the expected
 * 两面 result for a family with one list.
 */
const findDefault = (list: readonly PlayMode[]) => {
  const { modeIndex, subModeIndex } = PlayModeMenu.resolvCheckedMenuIndex(list);
  return list[modeIndex]?.subPlayModelList[subModeIndex]?.code;
};

it.each([
  [1004, 'dwd_dwd', 'lm_dxds'],
  [1049, 'dwd_dwd', 'lm_dxds'],
  [1000, 'dwd_dwd', 'lm_dxds'],
  [1046, 'rxfs_rxeze', 'lm_dxds'],
  [1005, 'dwd_dwd', 'lm_dxds'],
  [1026, 'sx_zxfs', 'lm_dxds'],
  [1047, 'dwd_dwd', 'lm_dxds'],
  [1062, 'hz_hz', undefined],
  [1022, 'tm_dm', undefined],
  [1056, 'tm_dm', undefined],
  [1081, 'txzxyxzx_yx', undefined],
  [1024, 'hh_hh', undefined],
] as const)(
  'opens lottery %i on %s and its 两面 list on %s',
  async (lotteryId, official, lianmian) => {
    const list = await loadCatalogue(lotteryId);
    const { officialList, lianmianList } = PlayModeMenu.resolvOfficialLianmian(list, lotteryId);
    // A play mode that is dropped or listed twice would change this sum.
    expect(officialList.length + lianmianList.length).toBe(list.length);
    expect([findDefault(officialList), findDefault(lianmianList)]).toEqual([official, lianmian]);
  },
);

it('lists play modes with a single choice first and numbers the entries', async () => {
  const [first, ...groups] = PlayModeMenu.flatPlayModeList(await loadCatalogue(1010));
  // The indexes are positions in the catalogue, so they stay valid after the regrouping.
  expect(first?.subPlayModeMenu).toMatchObject([
    { name: '前一直选复式', modeIndex: 0, subModeIndex: 0 },
    { name: '定位胆', modeIndex: 1, subModeIndex: 0 },
  ]);
  expect(groups.map(({ name, subPlayModeMenu }) => [name, subPlayModeMenu.length])).toEqual([
    ['两面', 4],
  ]);
});

it('shows the quick-three odds if there are any', async () => {
  const catalogue = await loadCatalogue(1033);
  // Gives each sub play mode odds of 30.5 and each row one bar per number in odds, so the text
  // reveals which of the two was used.
  const price = (odds: readonly number[]) =>
    catalogue.map((playMode) => ({
      ...playMode,
      subPlayModelList: playMode.subPlayModelList.map((sub) => ({
        ...sub,
        bonus: 30.5,
        selectRowList: sub.selectRowList.map((row) => ({
          ...row,
          rowBars: odds.map((bonus) => ({ text: String(bonus), check: false, bonus })),
        })),
      })),
    }));
  const menu = PlayModeMenu.flatK3PlayModeList(price([9.6, 190.5, 14.2]));
  expect(menu.map(({ name }) => name)).toEqual([
    '和值',
    '三同号通选',
    '三同号单选',
    '三不同号',
    '三连号通选',
    '二同号复选',
    '二同号单选',
    '二不同号',
  ]);
  // The range goes from the smallest to the largest odds, not from the first bar to the last:
  // 190.5 is the middle bar.
  expect(menu[0]).toMatchObject({ bonusText: '9.6-190.5', diceFaces: [1, 2, 3] });
  expect(menu[7]).toMatchObject({ bonusText: '30.5', modeIndex: 5, subModeIndex: 0 });
  // Under bonusType 3 the 30.5 of the sub play mode is no substitute for missing bars.
  expect(PlayModeMenu.flatK3PlayModeList(price([]))[0]?.bonusText).toBe('');
  const unpriced = PlayModeMenu.flatK3PlayModeList(catalogue);
  expect(unpriced.map(({ bonusText }) => bonusText).join('')).toBe('');
});
