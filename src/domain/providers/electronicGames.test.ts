import { expect, it } from 'vitest';
import { electronicSections } from './electronicGames';

it.each([
  ['hall', [117, 9, 15, 27, 32]],
  ['home', [117, 9, 15, 20, 20]],
] as const)('has a tile in the %s for every game and every link to more', (place, counts) => {
  expect(electronicSections[place].map(({ games, more }) => games.length + (more ? 1 : 0))).toEqual(
    counts,
  );
});

it("launches each game by its provider's code", () => {
  const codes = electronicSections.hall.map(({ games }) =>
    Object.fromEntries(games.map(({ name, platform, code }) => [name, `${platform} ${code}`])),
  );
  expect(codes[0]).toMatchObject({ 夜醉佳人: 'pg 117', 夜戏貂蝉: 'pg 1', 金钱兔: 'pg 1543462' });
  expect(codes[1]).toMatchObject({ 财神捕鱼: 'jdb 104007003' });
  expect(Object.values(codes[2] ?? {}).slice(8, 12)).toEqual([
    'jdb 104007006',
    'bb 38001',
    'ag HMFP',
    'ag HM2D',
  ]);
});
