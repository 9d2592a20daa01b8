import { type ReactNode, useEffect, useState } from 'react';
import { useStillness } from './useStillness';

interface Props {
  readonly first: number;
  readonly last: number;
  /** Milliseconds from the first frame to the last. */
  readonly duration?: number;
  /** Starts again after the last frame, for ever. */
  readonly repeat?: boolean;
  readonly drawFrame: (frame: number) => ReactNode;
}

/** Plays numbered frames; who wants no movement sees the last one. */
export const AnimationImages = ({
  first,
  last,
  duration = 1500,
  repeat = false,
  drawFrame,
}: Props) => {
  const isStill = useStillness();
  const [frame, setFrame] = useState(first);
  const isPlaying = !isStill && (repeat || frame < last);

  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(
      () => setFrame((now) => (now < last ? now + 1 : first)),
      duration / (last - first),
    );
    return () => clearInterval(timer);
  }, [isPlaying, first, last, duration]);

  return drawFrame(isStill ? last : frame);
};
