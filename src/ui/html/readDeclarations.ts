/** One value of a declaration: a word, a number, a colour or a function's name. */
export interface Term {
  readonly kind: 'word' | 'number' | 'hex' | 'function' | 'comma';
  readonly text: string;
  /** The unit of a number: "px", "%" ... */
  readonly unit: string;
  /** The text between a function's brackets. */
  readonly argument: string;
}

// Quotes and brackets that never close reach to the end, so that no text is read more than once.
const quotation = String.raw`"(?:[^"\\]|\\.)*"?|'(?:[^'\\]|\\.)*'?`;
const comments = /\/\*.*?(?:\*\/|$)/gs;
const declarations = new RegExp(String.raw`(?:${quotation}|\([^)]*\)?|[^;"'(]+)+`, 'gs');
const terms = new RegExp(
  [
    `(?<quoted>${quotation})`,
    String.raw`#(?<hex>[\w-]+)`,
    String.raw`(?<number>[+-]?(?:\d+\.?\d*|\.\d+))(?<unit>%|[a-zA-Z]*)`,
    String.raw`(?<word>[^\s,;:"'#()]+)(?:(?<bracket>\()(?<argument>[^)]*)\)?)?`,
    '(?<comma>,)',
  ].join('|'),
  'gs',
);

const readTerm = ({ groups = {} }: RegExpExecArray): Term => {
  const { quoted, hex, number, unit = '', word = '', bracket, argument = '', comma } = groups;
  const term = { unit, argument };
  if (quoted) return { ...term, kind: 'word', text: quoted.replace(/^["']|["']$/g, '') };
  if (hex) return { ...term, kind: 'hex', text: hex };
  if (number) return { ...term, kind: 'number', text: number };
  if (comma) return { ...term, kind: 'comma', text: comma };
  return { ...term, kind: bracket ? 'function' : 'word', text: word };
};

/**
 * Parses a style attribute into properties with their values. A repeated property keeps its first position and its last
 * value.
 */
export const readDeclarations = (css: string): ReadonlyMap<string, readonly Term[]> => {
  const properties = new Map<string, readonly Term[]>();
  for (const [declaration] of css.replace(comments, '').matchAll(declarations)) {
    const [name = '', ...rest] = declaration.split(':');
    const value = rest.join(':').replace(/!\s*important\s*$/i, '');
    properties.set(name.trim().toLowerCase(), Array.from(value.matchAll(terms), readTerm));
  }
  return properties;
};
