/*
 * Runs server answers through the real parser and the real catalogues and checks what `mergeOdds`
 * makes of them. Because the catalogues are not mocked, the expected codes, bar order and counts
 * depend on their content, and an edit there can break a test here. Most tests call `merge` and
 * read its result through two lookups, one for a sub play mode and one for its bars as short
 * strings.
 */
import { expect, it } from 'vitest';
import type { Json } from '../json/parseJson';
import { mergeOdds } from './mergeOdds';
import { PlayMode } from './PlayMode';
import { loadCatalogue } from './PlayModeData';

const merge = async (lotteryId: number, answer: Json) => {
  const merged = mergeOdds(await loadCatalogue(lotteryId), PlayMode.fromJsonArray(answer));
  // Searches the sub play modes of every merged mode and gives undefined if the code is absent.
  const findSub = (code: string) =>
    merged.flatMap((playMode) => playMode.subPlayModelList).find((sub) => sub.code === code);
  return {
    codes: merged.map(({ code }) => code),
    findSub,
    // One string per bar. Falsy parts are left out, so a bar with `bonus` 0 and no label reads
    // '龙', and a priced one reads '龙 2.2'.
    listBars: (code: string) =>
      findSub(code)?.selectRowList.map((row) =>
        row.rowBars.map(({ text, bonus, bar }) => [text, bonus, bar].filter(Boolean).join(' ')),
      ),
  };
};

/**
 * Keeps the order in which the prices are written, which matters because priced bars follow the
 * server's order.
 */
const priced = (prices: Readonly<Record<string, number | null>>) =>
  Object.entries(prices).map(([text, bonus]) => ({ text, bonus }));

it('prices what both the server and the catalogue have, and ignores the rest', async () => {
  const { codes, findSub, listBars } = await merge(1004, [
    { code: 'new', name: '新玩法', subPlayModelList: [{ code: 'new_new', selectRowList: [{}] }] },
    null,
    {
      code: 'lm',
      subPlayModelList: [
        { code: 'lm_unknown', bonus: 5 },
        {
          code: 'lm_lh',
          bonusType: 1,
          maxUnitPrice: null,
          selectRowList: [
            { name: '万百位', rowBars: priced({ 和: 9, 豹: 7, 虎: 2.1, 龙: 0 }) },
            { name: '新位', rowBars: priced({ 龙: 99 }) },
            { name: '万千位', rowBars: priced({ 龙: 2.2, 虎: null }) },
            { name: '万个位', rowBars: [] },
          ],
        },
      ],
    },
    {
      code: 'dwd',
      subPlayModelList: [
        { code: 'dwd_dwd', bonus: 9.8, userBonus: 0, returnRatio: 7.5, canRepeat: false },
      ],
    },
  ]);

  // Catalogue order, although the answer lists `lm` first. The unknown mode is gone.
  expect(codes).toEqual(['dwd', 'lm']);
  // `canRepeat: false` must count as an answer, while a `userBonus` of 0 is no price and leaves
  // the catalogue's value.
  expect(findSub('dwd_dwd')).toMatchObject({
    bonus: 9.8,
    userBonus: 0,
    returnRatio: 7.5,
    canRepeat: false,
    maxUnitPrice: 0,
  });
  // The server's `bonusType` 1 is not taken over, and null for `maxUnitPrice` keeps the
  // catalogue's limit.
  expect(findSub('lm_lh')).toMatchObject({ bonusType: 3, canRepeat: true, maxUnitPrice: 1000 });
  // Row 2 drops 豹, which the catalogue lacks, and 龙, whose odds are 0. Row 3 stays whole: the
  // answer at its position is 万千位, a known name that belongs to row 1. Row 4 was answered with no
  // bars and ends up empty, while row 5 had no answer and is unchanged.
  expect(listBars('lm_lh')?.slice(0, 5)).toEqual([
    ['龙 2.2'],
    ['和 9', '虎 2.1'],
    ['龙', '虎', '和'],
    [],
    ['龙', '虎', '和'],
  ]);
  // A sub play mode that the server does not mention keeps its full list of bars.
  expect(findSub('lm_dn')?.selectRowList[0]?.rowBars).toHaveLength(15);
});

it('matches a row by its position if the server uses another name', async () => {
  const { listBars } = await merge(1004, [
    {
      code: 'lm',
      subPlayModelList: [
        {
          code: 'lm_lh',
          selectRowList: [
            { name: '万VS千', rowBars: priced({ 龙: 2.2 }) },
            { name: '万百位', rowBars: priced({ 龙: 2.3 }) },
          ],
        },
      ],
    },
  ]);
  // The first row is found by position, as no catalogue row is called 万VS千; the second by name.
  expect(listBars('lm_lh')?.slice(0, 2)).toEqual([['龙 2.2'], ['龙 2.3']]);
});

it('keeps the numbers of a zodiac sign with that sign if other signs are not on sale', async () => {
  const { findSub, listBars } = await merge(1022, [
    {
      code: 'txzxyxzx',
      subPlayModelList: [
        {
          code: 'txzxyxzx_tx',
          selectRowList: [
            {
              rowBars: [
                { text: '鼠', bonus: 0, bar: '08 20' },
                { text: '虎', bonus: 11.5, bar: '06 18' },
                { text: '牛', bonus: 11, bar: ' ' },
              ],
            },
          ],
        },
      ],
    },
    {
      code: 'hx',
      subPlayModelList: [
        {
          code: 'hx_z',
          selectRowList: [{ bonus: [11, 5.5], rowBars: [{ text: '牛', bar: '07 19' }] }],
        },
      ],
    },
  ]);

  // 鼠 is dropped for its odds of 0. Had labels been matched by index after that, 虎 would show 08
  // 20. The blank label of 牛 is not copied.
  expect(listBars('txzxyxzx_tx')).toEqual([['虎 11.5 06 18', '牛 11']]);
  expect(findSub('hx_z')?.selectRowList[0]?.bonus).toEqual([11, 5.5]);
  // With row odds, no bar is dropped and the catalogue's order stays; just 牛 gets a label.
  expect(listBars('hx_z')?.[0]?.slice(0, 3)).toEqual(['鼠', '牛 07 19', '虎']);
});

it('rejects odds that are not numbers', () => {
  // The parser throws before any merge takes place. The call is wrapped in a function so that
  // `expect` can catch the error, whose message must contain 'bonus'.
  expect(() => PlayMode.fromJsonArray([{ subPlayModelList: [{ bonus: '9.8' }] }])).toThrow('bonus');
});
