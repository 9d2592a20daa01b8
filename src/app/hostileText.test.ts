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

// A reader whose time grows with the square of the length takes minutes.
it.each(Object.entries(readers))('%s reads 400 kB of hostile text in time', (_, read) => {
  for (const part of repeated) {
    const begin = performance.now();
    const text = part.repeat(400_000 / part.length);
    for (const ending of ['x', '\n0'])
      try {
        read(text + ending);
      } catch {
        // Refusing the text is fine.
      }
    expect(performance.now() - begin).toBeLessThan(20_000);
  }
});
