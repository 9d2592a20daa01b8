/*
 * Checks `placeOnArc` with four items on a half, a full and a quarter circle. They lie 60, 90 and
 * 30 degrees apart, as only the full circle has as many gaps as items.
 */
import { expect, it } from 'vitest';
import { placeOnArc } from './circularMenuArcs';

const { cos, PI } = Math;

it.each([
  { alignment: 'centerRight', xs: [0, -cos(PI / 6), -cos(PI / 6), 0], ys: [1, 0.5, -0.5, -1] },
  { alignment: 'center', xs: [1, 0, -1, 0], ys: [0, 1, 0, -1] },
  { alignment: 'bottomRight', xs: [-1, -cos(PI / 6), -0.5, 0], ys: [0, -0.5, -cos(PI / 6), -1] },
] as const)('spreads four items over the arc of $alignment', ({ alignment, xs, ys }) => {
  const places = placeOnArc(alignment, 4);
  expect(places.map(({ x }) => x)).toEqual(xs.map((x) => expect.closeTo(x, 9)));
  expect(places.map(({ y }) => y)).toEqual(ys.map((y) => expect.closeTo(y, 9)));
});
