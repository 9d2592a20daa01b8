import type { EffectCallback } from 'react';

/**
 * Runs an effect once the next frame has been painted, or soon in a hidden tab, which has no frames. Returns a function
 * that cancels it or cleans up after it.
 */
export const runAfterPaint = (effect: EffectCallback): (() => void) => {
  let frame = 0;
  let timer: ReturnType<typeof setTimeout>;
  let cleanUp: ReturnType<EffectCallback>;
  const runSoon = () => {
    timer = setTimeout(() => {
      cleanUp = effect();
    });
  };
  if (document.hidden) runSoon();
  else frame = requestAnimationFrame(runSoon);
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    cleanUp?.();
  };
};
