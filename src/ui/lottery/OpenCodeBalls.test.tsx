import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { OpenCodeBalls } from './OpenCodeBalls';

it.each([
  ['07', '07'],
  ['12345', '-'],
])('shows the number %s as %s', (value, shown) => {
  const markup = renderToStaticMarkup(
    <OpenCodeBalls balls={[{ isNumber: true, value }]} lotteryId={1} />,
  );
  expect(markup).toContain(`>${shown}</b>`);
});
