import { expect, it } from 'vitest';
import { inlineCSSToStyle } from './inlineCSSToStyle';
import { Style } from './Style';

it.each<[css: string, style: Style]>([
  ['', {}],
  ['color: #FFF', { color: '#ffffff' }],
  ['color: #80ff0000', { color: '#ff000080' }],
  ['color: rgba(255, 0, 0, 0.5)', { color: '#ff00007f' }],
  ['color: rgb(100%, 0%, 0%)', {}],
  [
    'color: red; background-color: #eee; COLOR: blue !important',
    { color: 'blue', backgroundColor: '#eeeeee' },
  ],
  ['font-size: 150%', { fontSize: { size: -1.5, units: '%' } }],
  ['font-size: 2rem', { fontSize: { size: 30, units: 'rem' } }],
  ['font-size: 12pt', { fontSize: { size: 12, units: '' } }],
  ['font-size: x-large', { fontSize: { size: 21, units: '' } }],
  ['font-size: 12px; font-size: larger', {}],
  ['font-size: -3px', {}],
  ['font-weight: 600', { fontWeight: 600 }],
  ['font-weight: bolder', { fontWeight: 900 }],
  ['font-weight: 650', { fontWeight: 400 }],
  ['font-family: "Pa;per", serif', { fontFamily: 'Pa;per' }],
  ['line-height: 1.5', { lineHeight: { size: expect.closeTo(1.8), units: 'number' } }],
  ['line-height: 20px', { lineHeight: { size: 20, units: 'length' } }],
  ['line-height: normal', { lineHeight: { size: 1.2, units: '' } }],
  ['display: inline-block; text-align: middle', { display: 'INLINE_BLOCK', textAlign: 'start' }],
  ['text-decoration: underline', { textDecorationLine: 'underline' }],
  ['text-decoration: underline none', { textDecorationLine: 'none' }],
  [
    'text-decoration: underline dotted red',
    { textDecorationLine: 'underline', textDecorationStyle: 'dotted', textDecorationColor: 'red' },
  ],
  ['text-shadow: 1px 2px', { textShadow: '0.03rem 0.06rem var(--ink)' }],
  [
    'text-shadow: 1px 2px 3px #f00, 1px 2px 3px #f00',
    { textShadow: '0.03rem 0.06rem 0.09rem #ff0000' },
  ],
  ['text-shadow: none', { textShadow: 'none' }],
  ['font-feature-settings: smcp, liga 0', { fontFeatureSettings: '"smcp" 1, "liga" 0' }],
  ['margin: 4px; background: red; /* color: red */ position: fixed; --x', {}],
])('reads %s', (css, style) => {
  expect(inlineCSSToStyle(css)).toStrictEqual({ backgroundColor: 'transparent', ...style });
});

it.each<[parent: Style, child: Style, size: number, lineHeight?: number]>([
  [{ fontSize: { size: 20, units: '' } }, { fontSize: { size: 2, units: 'em' } }, 40],
  [{ fontSize: { size: 28, units: '' } }, { fontSize: { size: -0.83, units: '' } }, 23.24],
  [{}, { fontSize: { size: 16, units: '' }, lineHeight: { size: 20, units: 'length' } }, 16, 1.5],
  [{}, { lineHeight: { size: 20, units: 'length' } }, 14, 1.714],
])('resolves the sizes of a child of %j', (parent, child, size, lineHeight) => {
  const style = Style.inherit(parent, child);
  expect(style.fontSize?.size).toBeCloseTo(size);
  if (lineHeight) expect(style.lineHeight?.size).toBeCloseTo(lineHeight);
});
