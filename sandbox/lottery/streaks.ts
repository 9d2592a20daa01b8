/*
 * Finds outcomes that came up in several draws in a row, up to the newest one. For each lottery of
 * the first long dragon tab, the latest results are read once, and each watched outcome is tested
 * against them with the rule that findRule gives for its play mode. The odds come from the
 * catalogue priced at the current time.
 */
import { LotteryData } from '../../src/domain/lottery/LotteryData';
import type { LotteryFamily } from '../../src/domain/lottery/LotteryFamily';
import type { PlayMode, SubPlayMode } from '../../src/domain/playmodes/PlayMode';
import { findRule } from '../betting/findRule';
import { priceCatalogue } from '../betting/priceCatalogue';
import type { Lottery } from '../state/Draws';
import type { State } from '../state/State';
import { findAnimal } from './zodiac';

/** The sub play modes whose streaks are counted, with the server's names for their rows. */
const watched: Readonly<Partial<Record<LotteryFamily, Readonly<Record<string, string>>>>> = {
  K3: { hz_hz: 'sum' },
  SSC: { lm_dxds: 'wan qian bai shi ge', lm_zhdxds: 'sum' },
  PK10: { lm_dxds: 'guan ya ji four five six seven eight nine ten' },
  B28: { hh_hh: 'sum' },
};

const sides = [
  ['大', '小'],
  ['单', '双'],
];

/**
 * Also the longest streak that can be reported, since older results aren't read.
 */
const mostDraws = 30;

/**
 * The bonus of the sub play mode stands in when the row or its bar is missing.
 */
const findOdds = (sub: SubPlayMode, row: number, text: string) =>
  sub.selectRowList[row]?.rowBars.find((bar) => bar.text === text)?.bonus ?? sub.bonus;

const findSub = (catalogue: readonly PlayMode[], code: string) => {
  for (const mode of catalogue) {
    const sub = mode.subPlayModelList.find((candidate) => candidate.code === code);
    if (sub) return { mode, sub, rows: sub.selectRowList };
  }
  return undefined;
};

/** Returns the latest results of a lottery, newest first, and the number of the newest draw. */
const listResults = ({ draws }: State, lottery: Lottery) => {
  const results = [];
  let endExpect = '';
  for (const draw of draws.listPast(lottery)) {
    const balls = draws.findOpenCode(draw);
    if (balls) {
      // Set only by the first draw that has balls, which is the newest.
      endExpect ||= draw.expect;
      // The animal depends on the time of the draw itself, so results on both sides of a new year
      // each use their own year.
      results.push({ balls, animalOf: (ball: string) => findAnimal(ball, draw.openTime) });
    }
    if (results.length === mostDraws) break;
  }
  return { results, endExpect };
};

const listLotteryStreaks = (state: State, lottery: Lottery, minCount: number) => {
  const { results, endExpect } = listResults(state, lottery);
  const catalogue = priceCatalogue(lottery, state.clock.now());
  return Object.entries(watched[lottery.family] ?? {}).flatMap(([code, places]) => {
    const found = findSub(catalogue, code);
    const rule = findRule(lottery.family, code);
    // A play mode that has no catalogue entry or no rule is left out silently.
    if (!found || !rule) return [];
    const count = (text: string, row: number) => {
      // The results are newest first, so the index of the first failure is the length of the
      // streak: if results 0 to 3 pass and 4 fails, it is 4. Without a failure, all results count.
      const end = results.findIndex((result) => !rule[1]({ texts: [text], places: [row] }, result));
      return end === -1 ? results.length : end;
    };
    // The position of a word is also its row in the play mode, so the words in the watched table
    // must keep the order of the rows.
    return places.split(' ').flatMap((place, row) =>
      sides.flatMap((pair) =>
        pair
          .filter((text) => count(text, row) >= minCount)
          .map((text) => ({
            lotteryId: lottery.id,
            subPlayModeCode: code,
            playModeName: found.rows[row]?.name,
            longDragonPosition: place,
            longDragonName: text,
            count: count(text, row),
            endExpect,
            rowBars: pair.map((side) => ({ text: side, bonus: findOdds(found.sub, row, side) })),
          })),
      ),
    );
  });
};

/** Lists outcomes with at least `minCount` draws in a row, longest first. */
export const listStreaks = (state: State, minCount: number) =>
  state.draws.lotteries
    .filter(({ id }) => LotteryData.longDragonTab[0]?.ids.includes(id))
    .flatMap((lottery) => listLotteryStreaks(state, lottery, minCount))
    .sort((one, other) => other.count - one.count);
