import { type ReactNode, useEffect, useState } from 'react';
import { useStillness } from './useStillness';

interface Props {
  readonly first: number;
  readonly last: number;
  /** The duration of all frames in milliseconds. */
  readonly duration?: number;
  /** Repeats the frames endlessly. */
  readonly repeat?: boolean;
  readonly drawFrame: (frame: number) => ReactNode;
}

/** Plays numbered frames, or shows the last one if the user prefers reduced motion. */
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
