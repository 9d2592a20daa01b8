import { readColor } from './readColor';
import { readDeclarations, type Term } from './readDeclarations';
import { type FontSize, type LineHeight, NORMAL_LINE_HEIGHT, type Style } from './Style';
import { toRem } from './toRem';

const lengthUnits = ['px', 'cm', 'mm', 'in', 'pt', 'pc'];
const lines = ['none', 'overline', 'underline', 'line-through'];
const strokes = ['solid', 'double', 'dotted', 'dashed', 'wavy'] as const;
const alignments = ['left', 'right', 'center', 'justify', 'end', 'start'] as const;
const displays = {
  block: 'BLOCK',
  'inline-block': 'INLINE_BLOCK',
  inline: 'INLINE',
  'list-item': 'LIST_ITEM',
  none: 'NONE',
} as const;
const fontSizes = new Map([
  ['xx-small', 7.875],
  ['x-small', 8.75],
  ['small', 11.375],
  ['medium', 14],
  ['large', 15.75],
  ['x-large', 21],
  ['xx-large', 28],
]);
const fontWeights = new Map([
  ['bold', 700],
  ['bolder', 900],
  ['lighter', 200],
]);

const findWord = <T extends string>(words: readonly T[], { text }: Term): T | undefined =>
  words.find((word) => word === text);

const readDisplay = ({ text }: Term) =>
  Object.entries(displays).find(([name]) => name === text)?.[1] ?? 'INLINE';

const readFontSize = ({ kind, text, unit }: Term): FontSize | undefined => {
  const size = kind === 'number' ? Number(text) : fontSizes.get(text);
  // A negative size would count as a multiple of the parent's.
  if (size === undefined || size < 0) return undefined;
  if (unit === '%') return { size: size / -100, units: '%' };
  if (unit === 'em') return { size, units: 'em' };
  // 1rem is the size of unstyled text, 14.
  if (unit === 'rem') return { size: size * 16 - 2, units: 'rem' };
  return unit === '' || lengthUnits.includes(unit) ? { size, units: '' } : undefined;
};

const readLineHeight = ({ kind, text, unit }: Term): LineHeight => {
  const size = Number(text);
  if (kind === 'number') {
    if (unit === '') return { size: size * NORMAL_LINE_HEIGHT, units: 'number' };
    if (unit === 'em' || unit === 'rem') return { size: size * NORMAL_LINE_HEIGHT, units: unit };
    if (unit === '%') return { size: (size / 100) * NORMAL_LINE_HEIGHT, units: '%' };
    if (lengthUnits.includes(unit)) return { size, units: 'length' };
  }
  return { size: NORMAL_LINE_HEIGHT, units: '' };
};

const readFontWeight = ({ kind, text }: Term): number =>
  kind === 'number' && /^[1-9]00$/.test(text) ? Number(text) : (fontWeights.get(text) ?? 400);

const isOn = (text: string) => text === 'on' || text === '1';
const isOff = (text: string) => text === 'off' || text === '0';

const readFontFeatures = (terms: readonly Term[]): string => {
  const features = terms.flatMap(({ kind, text }, index) => {
    if (kind === 'comma' || isOn(text) || isOff(text)) return [];
    return `"${text}" ${isOff(terms[index + 1]?.text ?? '') ? 0 : 1}`;
  });
  return [...new Set(features)].join(', ');
};

const readDecorationLine = (terms: readonly Term[]): string => {
  const found = new Set(terms.map((term) => findWord(lines, term) ?? 'none'));
  return found.size === 0 || found.has('none') ? 'none' : [...found].join(' ');
};

const readDecoration = (terms: readonly Term[]): Style => {
  const stroke = terms.filter((term) => findWord(strokes, term)).at(-1);
  const color = terms.find(
    (term) =>
      ['hex', 'function', 'word'].includes(term.kind) && !findWord([...lines, ...strokes], term),
  );
  return {
    textDecorationLine: readDecorationLine(terms.filter((term) => findWord(lines, term))),
    ...(color && { textDecorationColor: readColor(color) }),
    ...(stroke && { textDecorationStyle: findWord(strokes, stroke) }),
  };
};

const splitAtCommas = (terms: readonly Term[]): Term[][] => {
  const groups: Term[][] = [[]];
  for (const term of terms) {
    if (term.kind === 'comma') groups.push([]);
    else groups.at(-1)?.push(term);
  }
  return groups;
};

const readShadow = ([x, y, third, fourth]: readonly Term[]): string[] => {
  if (x?.kind !== 'number' || y?.kind !== 'number') return [];
  const isBlurred = third?.kind === 'number';
  const color = isBlurred ? fourth : third;
  const lengths = [x, y, ...(isBlurred ? [third] : [])].map(({ text }) => toRem(Number(text)));
  return [[...lengths, (color && readColor(color)) ?? 'var(--ink)'].join(' ')];
};

const readShadows = (terms: readonly Term[]): string =>
  [...new Set(splitAtCommas(terms).flatMap(readShadow))].join(', ') || 'none';

type Reader = (first: Term, terms: readonly Term[]) => Style;

const readers = new Map<string, Reader>(
  Object.entries<Reader>({
    'background-color': (first) => ({ backgroundColor: readColor(first) }),
    color: (first) => ({ color: readColor(first) }),
    direction: ({ text }) => ({
      direction: text === 'rtl' ? 'rtl' : 'ltr',
      unicodeBidi: 'isolate',
    }),
    display: (first) => ({ display: readDisplay(first) }),
    'line-height': (first) => ({ lineHeight: readLineHeight(first) }),
    'font-family': ({ text }) => ({ fontFamily: text }),
    'font-feature-settings': (_, terms) => ({ fontFeatureSettings: readFontFeatures(terms) }),
    'font-size': (first) => ({ fontSize: readFontSize(first) }),
    'font-style': ({ text }) => ({
      fontStyle: text === 'italic' || text === 'oblique' ? 'italic' : 'normal',
    }),
    'font-weight': (first) => ({ fontWeight: readFontWeight(first) }),
    'text-align': (first) => ({ textAlign: findWord(alignments, first) ?? 'start' }),
    'text-decoration': (_, terms) => readDecoration(terms),
    'text-decoration-color': (first) => ({ textDecorationColor: readColor(first) }),
    'text-decoration-line': (_, terms) => ({ textDecorationLine: readDecorationLine(terms) }),
    'text-decoration-style': (first) => ({
      textDecorationStyle: findWord(strokes, first) ?? 'solid',
    }),
    'text-shadow': (_, terms) => ({ textShadow: readShadows(terms) }),
  }),
);

/**
 * Parses a style attribute. Without a background it is transparent, which overrides the tag's own background. Invalid
 * values are ignored.
 */
export const inlineCSSToStyle = (css: string): Style => {
  let style: Style = { backgroundColor: 'transparent' };
  for (const [property, terms] of readDeclarations(css)) {
    const [first] = terms;
    if (first) style = { ...style, ...readers.get(property)?.(first, terms) };
  }
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
};
