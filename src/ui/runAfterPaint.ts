import type { EffectCallback } from 'react';

/** Runs an effect once the next frame has been painted. Returns a function that cancels it or cleans up after it. */
export const runAfterPaint = (effect: EffectCallback): (() => void) => {
  let timer: ReturnType<typeof setTimeout>;
  let cleanUp: ReturnType<EffectCallback>;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(() => {
      cleanUp = effect();
    });
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    cleanUp?.();
  };
};
