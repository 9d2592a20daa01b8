/*
 * Checks what a series of taps or a quick tool leaves selected in real catalogues. Each tap is
 * given the selection that the one before it returned, so the cases also cover what earlier taps
 * had to give up. Results are read through Selection.filterCheckedBars and compared as text.
 */
import { expect, it } from 'vitest';
import type { LotteryInfo } from '../lottery/LotteryInfo';
import { loadCatalogue } from '../playmodes/PlayModeData';
import { type QuickTool, quickSelect } from './quickSelect';
import { Selection } from './Selection';
import { tapBar } from './tapBar';

/**
 * Takes the first sub play mode with this code. An unknown code throws, so a typing error in a
 * case can't pass as an empty selection.
 */
const findSub = async (lotteryId: number, code: string) => {
  const catalogue = await loadCatalogue(lotteryId);
  const sub = catalogue.flatMap((mode) => mode.subPlayModelList).find((one) => one.code === code);
  if (!sub) throw new Error('unknown code');
  return sub;
};

/** Taps are written as row and text: "0:05 1:07". */
it.each([
  [1004, 'dwd_dwd', '0:3 0:1 0:3 4:1', '1||||1', 0],
  // A full first row clears its lowest number, wherever the tapped one is.
  [1023, 'tm_tmbs', '0:3 0:15 0:27 0:20', '15,20,27', 0],
  [1000, 'rxdt_rxszs', '0:05 0:08 0:02', '02,08|', 0],
  // A number moves between bankers and drags, so the rule against repeats never applies.
  [1000, 'qs_zuxdt', '0:05 1:07 1:05', '|05,07', 0],
  [1000, 'qe_zuxdt', '0:03 1:05 0:05', '05|', 0],
  [1014, 'eth_dx', '0:22 0:33 1:2', '33|2', 0],
  // Where repeats are forbidden, the same text can't be selected in two rows. Clearing it always works.
  [1046, 'lm_dxds', '0:大 1:大 2:小', '大||小||', 1],
  [1046, 'lm_dxds', '0:大 0:大 1:大', '|大|||', 0],
  [1004, 'lm_dxds', '0:大 1:大', '大|大|||', 0],
])('lottery %i, %s: taps on %s leave %s', async (id, code, taps, expected, refusals) => {
  const sub = await findSub(id, code);
  const refused: string[] = [];
  const selection = taps.split(' ').reduce((ticked, tap) => {
    const [rowIndex = 0, text] = [Number(tap.split(':')[0]), tap.split(':')[1]];
    const bars = sub.selectRowList[rowIndex]?.rowBars ?? [];
    const barIndex = bars.findIndex((bar) => bar.text === text);
    // The lottery has nothing but an id here, so tapBar can't rely on any other field of it in
    // these tests.
    const result = tapBar({ id } as LotteryInfo, sub, ticked, { rowIndex, barIndex });
    if (result.refusal) refused.push(result.refusal);
    // The selection is passed on after a refusal too, so later taps continue from it.
    return result.selection;
  }, Selection.initial(sub));
  // The texts come out in the order of the row, not of the taps: 05, 08, 02 with room for two ends
  // as 02,08. The third tap finds the row full and clears 05, the lowest of the others.
  const rows = Selection.filterCheckedBars(sub, selection);
  expect(rows.map((row) => row.map(({ text }) => text).join()).join('|')).toBe(expected);
  expect(refused).toEqual(Array(refusals).fill('该号码已经出现在其它位置'));
});

/** The maximum selection in the first row. Rows that aren't listed have no limit. */
const limits: Readonly<Record<string, number>> = {
  ...{ hx_z: 11, hx_bz: 10, tm_tmbs: 3 },
  ...{ lm_siqz: 10, lm_sqz: 10, lm_sze: 7, lm_eqz: 7, lm_ezt: 7, lm_tc: 7 },
  ...{ zxbz_wbz: 5, zxbz_lbz: 6, zxbz_qbz: 7, zxbz_bbz: 8 },
  ...{ zxbz_jbz: 9, zxbz_sbz: 10, zxbz_sybz: 11, zxbz_sebz: 12 },
  ...{ qe_zuxdt: 1, he_zuxdt: 1, qs_zuxdt: 2, zs_zuxdt: 2, hs_zuxdt: 2 },
  ...{ rxdt_rxeze: 1, rxdt_rxszs: 2, rxdt_rxsizsi: 3, rxdt_rxwzw: 4 },
  ...{ rxdt_rxlzw: 5, rxdt_rxqzw: 6, rxdt_rxbzw: 7, sbth_dt: 2, ebth_dt: 1 },
};

// All bars of the first row are tapped from first to last. Each tap on a full row clears the
// lowest bar, which is also the oldest here, so the last ones remain.
it.each([1090, 1000, 1022, 1005, 1014, 1010, 1023])(
  'in lottery %i a row keeps the last numbers tapped, as many as it takes',
  async (id) => {
    const catalogue = await loadCatalogue(id);
    for (const sub of catalogue.flatMap((mode) => mode.subPlayModelList)) {
      const texts = sub.selectRowList[0]?.rowBars.map(({ text }) => text) ?? [];
      const selection = texts.reduce(
        (ticked, _, barIndex) =>
          tapBar({ id } as LotteryInfo, sub, ticked, { rowIndex: 0, barIndex }).selection,
        Selection.initial(sub),
      );
      const [row = []] = Selection.filterCheckedBars(sub, selection);
      // A limit of 3 keeps the last three texts. Without a limit, the row's own length is used and
      // the slice keeps everything.
      const kept = texts.slice(-(limits[sub.code] ?? texts.length));
      // The code is part of both values so that a failure names the sub play mode.
      expect([sub.code, row.map(({ text }) => text)]).toEqual([sub.code, kept]);
    }
  },
);

// Rows are split at half their length, rounded up. Ten bars give 5, so big starts at the sixth
// bar; eleven give 6, so it starts at the seventh, 07.
it.each<[number, QuickTool, string]>([
  [1004, 'big', '5,6,7,8,9'],
  [1004, 'small', '0,1,2,3,4'],
  [1010, 'big', '06,07,08,09,10'],
  [1046, 'big', '07,08,09,10,11'],
  [1046, 'small', '01,02,03,04,05,06'],
  [1046, 'odd', '01,03,05,07,09,11'],
  [1046, 'even', '02,04,06,08,10'],
  [1010, 'all', '01,02,03,04,05,06,07,08,09,10'],
  [1010, 'clear', ''],
])('in lottery %i, the tool %s selects %s, only in its own row', async (id, tool, expected) => {
  const sub = await findSub(id, 'dwd_dwd');
  // The inner call runs first and ticks the odd numbers of row 0, then the outer one ticks the
  // even numbers of row 1. The tool under test must replace the latter, not add to them.
  const start = quickSelect(sub, quickSelect(sub, Selection.initial(sub), 0, 'odd'), 1, 'even');
  const selection = quickSelect(sub, start, 1, tool);
  const [, second] = Selection.filterCheckedBars(sub, selection);
  expect(second?.map(({ text }) => text).join()).toBe(expected);
  // toBe compares identity: the other row must stay the same array, not just an equal one.
  expect(selection.bars[0]).toBe(start.bars[0]);
});
