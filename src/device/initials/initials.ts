import { createObservable } from '../../store/observable';

/** The letters with which the syllables of a name begin, by name; "zs" for "张三". */
export const initials = createObservable<ReadonlyMap<string, string>>(new Map());

const asked = new Set<string>();
let worker: Worker | undefined;

const start = () => {
  const started = new Worker(new URL('./initials.worker.ts', import.meta.url), { type: 'module' });
  started.onmessage = ({ data }: MessageEvent<readonly (readonly [string, string])[]>) =>
    initials.set(new Map([...initials.get(), ...data]));
  // Its code could not be fetched: whoever asks next tries again.
  started.onerror = () => {
    started.terminate();
    asked.clear();
    worker = undefined;
  };
  return started;
};

/** Has the initials of these names worked out, each name once. They come to `initials` a moment later. */
export const askInitials = (names: readonly string[]) => {
  const unknown = names.filter((name) => !asked.has(name));
  if (unknown.length === 0) return;
  worker ??= start();
  for (const name of unknown) asked.add(name);
  worker.postMessage(unknown);
};
