interface Anchor {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

interface Surroundings {
  readonly anchor: Anchor;
  readonly width: number;
  readonly height: number;
  readonly screenWidth: number;
  /** The height of the system's status bar. */
  readonly insetTop: number;
}

/** The distance between the menu and the edges of the screen. */
const margin = 10;
const arrowHeight = 10;

/** Places the menu above its anchor, or below it where there is no room, and as centred as the screen allows. */
export const placePopupMenu = ({ anchor, width, height, screenWidth, insetTop }: Surroundings) => {
  const centre = (anchor.left + anchor.right) / 2;
  const rightmost = Math.max(margin, screenWidth - width - margin);
  const isAbove = anchor.top - height > insetTop + margin;
  return {
    isAbove,
    x: Math.min(Math.max(margin, centre - width / 2), rightmost),
    y: isAbove ? anchor.top - height - arrowHeight : anchor.bottom + arrowHeight,
    arrowX: centre,
  };
};
