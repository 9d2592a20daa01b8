import { expect, it } from 'vitest';
import { LotteryData } from '../../domain/lottery/LotteryData';
import { findEmblem } from './findEmblem';

it('has a different emblem for every logo', () => {
  const logos = [...new Set(LotteryData.listInfos.map(({ logo }) => logo))];
  const emblems = logos.map((logo) => JSON.stringify(findEmblem(logo)));
  expect(emblems.filter((emblem) => !emblem || /undefined|NaN/.test(emblem))).toEqual([]);
  expect(new Set(emblems).size).toBe(logos.length);
});
