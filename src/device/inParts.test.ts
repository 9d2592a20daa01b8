import { expect, it, vi } from 'vitest';
import { inParts } from './inParts';

it('handles all items in order, and lets the browser render in between', async () => {
  let now = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  const handled: number[] = [];
  const take = inParts(({ id }: { id: number }) => {
    handled.push(id);
    now += 5;
  });
  for (const id of [1, 2, 3, 4, 5]) take({ id });
  expect(handled).toEqual([1, 2]);
  await expect.poll(() => handled).toEqual([1, 2, 3, 4, 5]);
});
