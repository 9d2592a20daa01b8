import type { CSSProperties } from 'react';
import { toRem } from './toRem';

export type Display = 'BLOCK' | 'INLINE' | 'INLINE_BLOCK' | 'LIST_ITEM' | 'NONE';

/** In logical pixels. A negative size is a multiple of the parent's, and so is one in "em". */
export interface FontSize {
  readonly size: number;
  readonly units: '' | 'em' | 'rem' | '%';
}

/** A multiple of the font size; a size of the units "length" is still in logical pixels. */
export interface LineHeight {
  readonly size: number;
  readonly units: '' | 'number' | 'em' | 'rem' | '%' | 'length';
}

/** What the conversion works with itself; it never reaches the page as it stands. */
interface OwnProperties {
  display?: Display | undefined;
  fontSize?: FontSize | undefined;
  lineHeight?: LineHeight | undefined;
  listStyleType?: 'DISC' | 'DECIMAL' | undefined;
  verticalAlign?: 'BASELINE' | 'SUB' | 'SUPER' | undefined;
  whiteSpace?: 'PRE' | undefined;
  /** Texts around an element's content. */
  before?: string | undefined;
  after?: string | undefined;
}

/** How one element of a server's text looks. What is absent isn't said here. */
export type Style = Readonly<Omit<CSSProperties, keyof OwnProperties> & OwnProperties>;

const baseSize = 14;

/** An absolute size for a child whose parent's size is absolute. */
const resolveFontSize = (parent: number, own: FontSize | undefined): number => {
  if (!own) return parent;
  if (own.units === 'em') return own.size * parent;
  return own.size < 0 ? -own.size * parent : own.size;
};

export const Style = {
  /**
   * Gives a child what the conversion itself needs of its parent; colours, weights and the like come down by the
   * browser's own inheritance.
   */
  inherit(parent: Style, child: Style): Style {
    const size = resolveFontSize(parent.fontSize?.size ?? baseSize, child.fontSize);
    const { lineHeight } = child;
    return {
      ...child,
      fontSize: { size, units: '' },
      lineHeight:
        lineHeight?.units === 'length'
          ? { size: (lineHeight.size / size) * 1.2, units: '' }
          : lineHeight,
      listStyleType: child.listStyleType ?? parent.listStyleType,
      whiteSpace: child.whiteSpace ?? parent.whiteSpace,
    };
  },

  /** What has to be said to the browser of an element whose parent has the given font size. */
  toCss(style: Style, parentSize: number | undefined): CSSProperties {
    const {
      fontSize,
      lineHeight,
      whiteSpace,
      display,
      listStyleType,
      verticalAlign,
      before,
      after,
      ...css
    } = style;
    return {
      ...css,
      ...(fontSize && fontSize.size !== parentSize && { fontSize: toRem(fontSize.size) }),
      ...(lineHeight && { lineHeight: lineHeight.size }),
      ...(whiteSpace && { whiteSpace: 'pre-wrap' }),
    };
  },
};
