import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { OpenCodeBalls } from './OpenCodeBalls';

it.each([
  [1, '07', '07'],
  [1, '1'.repeat(200), '-'],
])('shows in lottery %i the number %s as %s', (lotteryId, value, shown) => {
  const markup = renderToStaticMarkup(
    <OpenCodeBalls balls={[{ isNumber: true, value }]} lotteryId={lotteryId} />,
  );
  expect(markup).toContain(`>${shown}</b>`);
});
