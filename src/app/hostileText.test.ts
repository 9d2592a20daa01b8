import { expect, it } from 'vitest';
import { describeMessage } from '../domain/chat/describeMessage';
import { readName } from '../domain/chat/readName';
import { parseJson } from '../domain/json/parseJson';
import { Money } from '../domain/money/Money';
import { readGamePage } from '../domain/providers/GameSource';
import { isHtml } from '../pages/home/writeInLine';
import { inlineCSSToStyle } from '../ui/html/inlineCSSToStyle';
import { acceptNumber, readPasted } from '../ui/keyboard/EditingValue';

/** Everything that matches text from other members, the server or the clipboard against a regular expression. */
const readers: Readonly<Record<string, (text: string) => unknown>> = {
  // The long integer makes the parser look at every token.
  parseJson: (text) => parseJson(`[1234567890123456,${text}`),
  'Money.fromText': Money.fromText,
  'readPasted with decimals': (text) => readPasted(text, true),
  'readPasted without decimals': (text) => readPasted(text, false),
  acceptNumber: (text) => acceptNumber(text, true),
  describeMessage: (messageContent) =>
    describeMessage({ messageContent } as Parameters<typeof describeMessage>[0]),
  readName: (name) => readName({ name }, 'name'),
  readGamePage,
  isHtml,
  inlineCSSToStyle: (text) => inlineCSSToStyle(`color:${text}`),
};

const repeated = [
  ...['\\"', '"', "'", '(', ')', '[', '{"a":', '1', '1.', '1,', '.', ' ', '\n'],
  ...['a', '<a', '</', '/*', '#', ':', ';', '!important ', 'https://'],
];

const measure = (read: (text: string) => unknown, text: string): number => {
  const begin = performance.now();
  try {
    read(text);
  } catch {
    // Rejecting the text is fine.
  }
  return performance.now() - begin;
};

/** Reports whether a text four times as long takes about four times as long to read, not sixteen times. */
const isLinear = (read: (text: string) => unknown, part: string, ending: string) => {
  const write = (length: number) => part.repeat(length / part.length) + ending;
  const short = measure(read, write(25_000));
  return measure(read, write(100_000)) < 8 * short + 100;
};

it.each(Object.entries(readers))('%s reads hostile text in linear time', (_, read) => {
  for (const part of repeated)
    for (const ending of ['x', '\n0']) {
      // Other work on the machine can spoil a measurement, but hardly all of them.
      const tries = Array.from({ length: 6 });
      expect(
        tries.some(() => isLinear(read, part, ending)),
        part,
      ).toBe(true);
    }
});
