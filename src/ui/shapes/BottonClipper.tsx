import type { ReactNode } from 'react';

interface Props {
  /** The height of the curve, in pixels of the 1080-wide drawing. */
  readonly curveHeight: number;
  readonly children: ReactNode;
}

/** Clips its content to a lower edge that curves downwards. */
export const BottonClipper = ({ curveHeight, children }: Props) => {
  const bulge = `${curveHeight / 200}rem`;
  const clipPath = `inset(0 0 ${bulge} round 0 0 50% 50% / 0 0 ${bulge} ${bulge})`;
  return <div style={{ clipPath }}>{children}</div>;
};
