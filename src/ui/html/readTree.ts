import { inlineCSSToStyle } from './inlineCSSToStyle';
import { Style } from './Style';
import { nestedQuoteStyle, tagStyles } from './tagStyles';

/** An element to render, with its merged style. */
export interface StyledElement {
  readonly name: string;
  readonly style: Style;
  readonly children: readonly (StyledElement | string)[];
  /** The marker of a list item. */
  readonly marker?: string;
}

export interface TreeOptions {
  /** Styles by CSS selector. If several match, the last one wins. */
  readonly style?: Readonly<Record<string, Style>> | undefined;
  /** Tags to remove with their content. */
  readonly blacklistedElements?: readonly string[] | undefined;
}

const isText = (node: Node): node is Text => node.nodeType === Node.TEXT_NODE;
const isElement = (node: Node): node is Element => node.nodeType === Node.ELEMENT_NODE;

const readTagStyle = (element: Element): Style | undefined => {
  const name = element.localName;
  const style = tagStyles.get(name);
  if (name === 'bdo' && element.getAttribute('dir') === 'rtl')
    return { ...style, direction: 'rtl' };
  if (name === 'blockquote' && element.parentElement?.localName === name) return nestedQuoteStyle;
  return style;
};

/** Parses HTML. Browsers repair malformed markup, and nothing in it runs or loads. */
export const readTree = (
  html: string,
  { style: selectors, blacklistedElements }: TreeOptions = {},
): StyledElement => {
  const selected = Object.entries(selectors ?? {});
  // Parsed style attributes, which often repeat within a text.
  const written = new Map<string, Style>();

  const readWrittenStyle = (css: string): Style => {
    const style = written.get(css) ?? inlineCSSToStyle(css);
    written.set(css, style);
    return style;
  };

  /** Selectors of the page override the element's attribute, which overrides the style of its tag. */
  const mergeStyles = (element: Element, tagStyle: Style): Style => {
    const css = element.getAttribute('style');
    let style = css === null ? tagStyle : { ...tagStyle, ...readWrittenStyle(css) };
    for (const [selector, selectedStyle] of selected) {
      if (element.matches(selector))
        style = { ...style, backgroundColor: 'transparent', ...selectedStyle };
    }
    return style;
  };

  const readElement = (element: Element, parentStyle: Style): StyledElement | undefined => {
    const name = element.localName;
    const tagStyle = readTagStyle(element);
    if (!tagStyle || blacklistedElements?.includes(name)) return undefined;
    const style = Style.inherit(parentStyle, mergeStyles(element, tagStyle));
    if (style.display === 'NONE') return undefined;

    const children: (StyledElement | string)[] = [];
    for (let node = element.firstChild; node; node = node.nextSibling) {
      if (isText(node)) children.push(node.data);
      const child = isElement(node) && readElement(node, style);
      if (child) children.push(child);
    }
    return { name, style, children };
  };

  const { documentElement } = new DOMParser().parseFromString(html, 'text/html');
  return readElement(documentElement, {}) ?? { name: 'html', style: {}, children: [] };
};
