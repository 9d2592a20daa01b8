import type { ReactNode } from 'react';
import { cleanTree } from './cleanTree';
import styles from './HtmlView.module.css';
import { readTree, type StyledElement, type TreeOptions } from './readTree';
import { Style } from './Style';

export interface HtmlProps extends TreeOptions {
  readonly html: string;
  /** Shrinks the view to the width of its text. */
  readonly shrinkWrap?: boolean;
}

const toReact = (element: StyledElement, key: number, parentSize?: number): ReactNode => {
  const { style, marker } = element;
  const nodes = element.children.map((child, index) =>
    typeof child === 'string' ? child : toReact(child, index, style.fontSize?.size),
  );
  // React needs no extra node for a single text.
  const children = nodes.length === 1 ? nodes[0] : nodes;
  const css = Style.toCss(style, parentSize);
  // An empty block takes no space.
  if (nodes.length === 0) delete css.margin;
  if (style.display === 'BLOCK')
    return (
      <div key={key} style={css}>
        {children}
      </div>
    );
  if (style.display === 'LIST_ITEM')
    return (
      <div key={key} className={styles.item} style={css}>
        <span className={styles.marker}>{marker}</span>
        {children}
      </div>
    );
  return (
    <span key={key} className={style.verticalAlign && styles[style.verticalAlign]} style={css}>
      {children}
    </span>
  );
};

/** Renders HTML from the server with React elements. Only its text and checked styles reach the page. */
export const HtmlView = ({ html, style, blacklistedElements, shrinkWrap = false }: HtmlProps) => (
  <div className={shrinkWrap ? styles.shrunk : styles.text}>
    {toReact(cleanTree(readTree(html, { style, blacklistedElements })), 0)}
  </div>
);
