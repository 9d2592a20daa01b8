import { expect, it } from 'vitest';
import { fillPlaceholders } from './fillPlaceholders';

it.each([
  ['{account}: {url} {url}', 'li: http://a/ http://a/'],
  ['没有占位符 {other}', '没有占位符 {other}'],
])('fills %s', (template, text) => {
  expect(fillPlaceholders(template, { account: 'li', url: 'http://a/' })).toBe(text);
});

it('fills placeholders in order and inserts values unchanged', () => {
  const values = { account: '{url}$&', url: 'http://a/?b=$1', agentAccount: undefined };
  expect(fillPlaceholders('{account}{agentAccount}', values)).toBe('http://a/?b=$1$&');
});
