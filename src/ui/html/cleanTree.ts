import type { StyledElement } from './readTree';

const isBlock = ({ style }: StyledElement) => style.display === 'BLOCK';
const isListItem = ({ name, style }: StyledElement) =>
  style.display === 'LIST_ITEM' && name !== 'ol';

/** The number of items so far in the nearest open `ol`. */
interface Counter {
  count: number;
}

const createMarker = ({ style }: StyledElement, counter: Counter | undefined): string => {
  if (style.listStyleType !== 'DECIMAL' || !counter) return '•';
  counter.count += 1;
  return `${counter.count}.`;
};

/**
 * Prepares a tree for rendering. Collapses white space, also across elements, removes empty texts, and adds list
 * markers and quotation marks.
 */
export const cleanTree = (tree: StyledElement): StyledElement => {
  let endsWithSpace = false;

  const cleanText = (text: string, isPre: boolean): string => {
    const collapsed = isPre ? text : text.replace(/[ \t\n]+/g, ' ');
    const cleaned = endsWithSpace ? collapsed.replace(/^ /, '') : collapsed;
    endsWithSpace = /[ \n]$/.test(cleaned);
    return cleaned;
  };

  const cleanChildren = (
    parent: StyledElement,
    counter: Counter | undefined,
    isQuoted: boolean,
  ): StyledElement['children'] => {
    const isPre = parent.style.whiteSpace === 'PRE';
    let isAfterBlock = true;
    return parent.children.flatMap((child) => {
      const canDropBlank = isAfterBlock && isBlock(parent) && !isPre;
      if (typeof child === 'string') {
        const text = cleanText(child, isPre);
        isAfterBlock = text === '\n';
        return text === '' || (canDropBlank && text.trim() === '') ? [] : text;
      }
      isAfterBlock = isBlock(child) || child.style.display === 'LIST_ITEM';
      return cleanElement(child, counter, isQuoted);
    });
  };

  const cleanElement = (
    element: StyledElement,
    outerCounter: Counter | undefined,
    isQuoted: boolean,
  ): StyledElement => {
    if (isBlock(element)) endsWithSpace = false;
    const marker = isListItem(element) ? { marker: createMarker(element, outerCounter) } : {};
    const counter = element.name === 'ol' ? { count: 0 } : outerCounter;
    // A quotation inside another one has no marks of its own.
    const { before, after } = isQuoted ? {} : element.style;
    const children = [
      ...(before ? [before] : []),
      ...cleanChildren(element, counter, isQuoted || Boolean(after)),
      ...(after ? [after] : []),
    ];
    return { ...element, ...marker, children };
  };

  return cleanElement(tree, undefined, false);
};
