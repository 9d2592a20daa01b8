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

it('shows only as many numbers as a draw can have', () => {
  const balls = Array.from({ length: 3000 }, () => ({ isNumber: true, value: '6' }));
  const markup = renderToStaticMarkup(<OpenCodeBalls balls={balls} lotteryId={1014} />);
  expect(markup.match(/<svg/g)).toHaveLength(20);
});
