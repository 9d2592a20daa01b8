/*
 * Maps each tag that readTree keeps to its default style, built from small shared fragments.
 * readElement looks a tag up by its lower-case local name and drops the element with its children
 * if there is no entry, so the empty styles of span or font are needed to keep their text. Page
 * styles and style attributes are spread over these defaults later. One fragment serves several
 * tags and can be passed on uncopied, so these objects must not be mutated.
 */
import type { Style } from './Style';
import { toRem } from './toRem';

const block: Style = { display: 'BLOCK' };
const italic: Style = { fontStyle: 'italic' };
const bold: Style = { fontWeight: 700 };
/**
 * Sets the same property as the underline below, so spreading both into one style keeps just the
 * later one.
 */
const struck: Style = { textDecorationLine: 'line-through' };
const underlined: Style = { textDecorationLine: 'underline' };
/**
 * Takes the line from the underline, since a decoration style without a line draws nothing.
 */
const dotted: Style = { ...underlined, textDecorationStyle: 'dotted' };
const monospace: Style = { fontFamily: 'monospace' };
/**
 * Shared by small, sub and sup. The size is negative like that of big, whereas headings have
 * positive ones.
 */
const smaller: Style = { fontSize: { size: -0.83, units: '' } };

/** A block with margins in logical pixels, in CSS order. */
const spaced = (...margins: readonly number[]): Style => ({
  ...block,
  margin: margins.map(toRem).join(' '),
});
/**
 * The first margin is above and below, the zero at the sides: heading(28, 18.67) gives the margin
 * "0.5601rem 0rem".
 */
const heading = (size: number, space: number): Style => ({
  ...bold,
  ...spaced(space, 0),
  fontSize: { size, units: '' },
});

/** A quotation directly inside another one. */
export const nestedQuoteStyle = spaced(0, 40, 14);

/** The supported tags with their default styles. All others are removed with their content. */
export const tagStyles: ReadonlyMap<string, Style> = new Map(
  Object.entries<Style>({
    a: { ...underlined, color: 'var(--blue)' },
    abbr: dotted,
    acronym: dotted,
    address: italic,
    article: block,
    aside: block,
    b: bold,
    bdi: {},
    bdo: { direction: 'ltr', unicodeBidi: 'isolate' },
    big: { fontSize: { size: -1.2, units: '' } },
    blockquote: spaced(14, 40),
    body: spaced(8),
    center: { ...block, textAlign: 'center' },
    cite: italic,
    code: monospace,
    data: {},
    dd: spaced(0, 0, 0, 40),
    del: struck,
    dfn: italic,
    div: block,
    dl: spaced(14, 0),
    dt: block,
    em: italic,
    figcaption: block,
    figure: spaced(14, 40),
    font: {},
    footer: block,
    h1: heading(28, 18.67),
    h2: heading(21, 17.5),
    h3: heading(16.38, 16.5),
    h4: heading(14, 18.5),
    h5: heading(11.62, 19.25),
    h6: heading(9.38, 22),
    header: block,
    hr: { ...block, borderBottom: '0.03rem solid var(--ink)' },
    html: block,
    i: italic,
    ins: underlined,
    kbd: monospace,
    li: { display: 'LIST_ITEM' },
    main: block,
    mark: { color: 'var(--ink)', backgroundColor: 'var(--mention)' },
    nav: block,
    noscript: block,
    ol: { ...block, listStyleType: 'DECIMAL' },
    p: spaced(14, 0),
    pre: { ...monospace, ...spaced(14, 0), whiteSpace: 'PRE' },
    q: { before: '"', after: '"' },
    s: struck,
    samp: monospace,
    section: block,
    small: smaller,
    span: {},
    strike: struck,
    strong: bold,
    sub: { ...smaller, verticalAlign: 'SUB' },
    summary: {},
    sup: { ...smaller, verticalAlign: 'SUPER' },
    time: {},
    tt: monospace,
    u: underlined,
    ul: { ...block, listStyleType: 'DISC' },
    var: italic,
    wbr: {},
  }),
);
