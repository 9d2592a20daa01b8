/** The position of the knob in the menu's area, from 0 to 1, and the arc of its items. */
interface Arc {
  readonly x: number;
  readonly y: number;
  /** In degrees, clockwise from the right. */
  readonly start: number;
  readonly sweep: number;
}

export const circularMenuArcs = {
  topLeft: { x: 0, y: 0, start: 0, sweep: 90 },
  topCenter: { x: 0.5, y: 0, start: 0, sweep: 180 },
  topRight: { x: 1, y: 0, start: 90, sweep: 90 },
  centerLeft: { x: 0, y: 0.5, start: 270, sweep: 180 },
  center: { x: 0.5, y: 0.5, start: 0, sweep: 360 },
  centerRight: { x: 1, y: 0.5, start: 90, sweep: 180 },
  bottomLeft: { x: 0, y: 1, start: 270, sweep: 90 },
  bottomCenter: { x: 0.5, y: 1, start: 180, sweep: 180 },
  bottomRight: { x: 1, y: 1, start: 180, sweep: 90 },
} as const satisfies Record<string, Arc>;

export type CircularMenuAlignment = keyof typeof circularMenuArcs;

/** The offsets of `count` items from the knob, in multiples of the radius. */
export const placeOnArc = (alignment: CircularMenuAlignment, count: number) => {
  const { start, sweep } = circularMenuArcs[alignment];
  // On a full circle the last item would cover the first.
  const gaps = sweep === 360 ? count : Math.max(1, count - 1);
  return Array.from({ length: count }, (_, index) => {
    const angle = ((start + (index * sweep) / gaps) * Math.PI) / 180;
    return { x: Math.cos(angle), y: Math.sin(angle) };
  });
};
