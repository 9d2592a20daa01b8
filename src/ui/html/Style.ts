import type { CSSProperties } from 'react';
import { toRem } from './toRem';

export type Display = 'BLOCK' | 'INLINE' | 'INLINE_BLOCK' | 'LIST_ITEM' | 'NONE';

/** In logical pixels. Negative sizes and sizes in "em" are multiples of the parent's size. */
export interface FontSize {
  readonly size: number;
  readonly units: '' | 'em' | 'rem' | '%';
}

/** A multiple of the font size, or logical pixels with the unit "length". */
export interface LineHeight {
  readonly size: number;
  readonly units: '' | 'number' | 'em' | 'rem' | '%' | 'length';
}

/** Properties for the conversion only. They never reach the page unchanged. */
interface OwnProperties {
  display?: Display | undefined;
  fontSize?: FontSize | undefined;
  lineHeight?: LineHeight | undefined;
  listStyleType?: 'DISC' | 'DECIMAL' | undefined;
  verticalAlign?: 'BASELINE' | 'SUB' | 'SUPER' | undefined;
  whiteSpace?: 'PRE' | undefined;
  /** Texts before and after an element's content. */
  before?: string | undefined;
  after?: string | undefined;
}

/** The style of one element. Absent properties aren't set. */
export type Style = Readonly<Omit<CSSProperties, keyof OwnProperties> & OwnProperties>;

const baseSize = 14;

/** The platform's texts count line heights in normal ones, and CSS in font sizes. */
export const NORMAL_LINE_HEIGHT = 1.2;

/** Returns the child's size in logical pixels. */
const resolveFontSize = (parent: number, own: FontSize | undefined): number => {
  if (!own) return parent;
  if (own.units === 'em') return own.size * parent;
  return own.size < 0 ? -own.size * parent : own.size;
};

export const Style = {
  /** Passes on the properties that the conversion needs. The browser itself inherits the others, such as colours. */
  inherit(parent: Style, child: Style): Style {
    const size = resolveFontSize(parent.fontSize?.size ?? baseSize, child.fontSize);
    const { lineHeight } = child;
    return {
      ...child,
      fontSize: { size, units: '' },
      lineHeight:
        lineHeight?.units === 'length'
          ? { size: (lineHeight.size / size) * NORMAL_LINE_HEIGHT, units: '' }
          : lineHeight,
      listStyleType: child.listStyleType ?? parent.listStyleType,
      whiteSpace: child.whiteSpace ?? parent.whiteSpace,
    };
  },

  /** The CSS of an element whose parent has the given font size. */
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
