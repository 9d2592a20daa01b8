import { expect, it } from 'vitest';
import { placePopupMenu } from './placePopupMenu';

const screen = { width: 100, height: 35, screenWidth: 360, insetTop: 24 };

it.each([
  ['above and centred', { left: 150, right: 200, top: 300, bottom: 340 }, 125, 255, true],
  ['within the left edge', { left: 0, right: 40, top: 300, bottom: 340 }, 10, 255, true],
  ['within the right edge', { left: 330, right: 360, top: 300, bottom: 340 }, 250, 255, true],
  [
    'below if there is no room above',
    { left: 150, right: 200, top: 69, bottom: 109 },
    125,
    119,
    false,
  ],
])('places the menu %s', (_, anchor, x, y, isAbove) => {
  const arrowX = (anchor.left + anchor.right) / 2;
  expect(placePopupMenu({ ...screen, anchor })).toEqual({ x, y, isAbove, arrowX });
});
