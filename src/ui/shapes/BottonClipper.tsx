import type { ReactNode } from 'react';

interface Props {
  /** How far above the bottom the two sides end, in pixels of the 1080-wide drawing. */
  readonly curveHeight: number;
  readonly children: ReactNode;
}

/** Gives what it holds a lower edge that bulges downwards. */
export const BottonClipper = ({ curveHeight, children }: Props) => {
  const bulge = `${curveHeight / 200}rem`;
  const clipPath = `inset(0 0 ${bulge} round 0 0 50% 50% / 0 0 ${bulge} ${bulge})`;
  return <div style={{ clipPath }}>{children}</div>;
};
