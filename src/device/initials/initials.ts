import { createObservable } from '../../store/observable';

/** The initials of each name in pinyin: "zs" for "张三". */
export const initials = createObservable<ReadonlyMap<string, string>>(new Map());

const asked = new Set<string>();
let worker: Worker | undefined;

const start = () => {
  const started = new Worker(new URL('./initials.worker.ts', import.meta.url), { type: 'module' });
  started.onmessage = ({ data }: MessageEvent<readonly (readonly [string, string])[]>) =>
    initials.set(new Map([...initials.get(), ...data]));
  // The worker's code couldn't be loaded. The next request tries again.
  started.onerror = () => {
    started.terminate();
    asked.clear();
    worker = undefined;
  };
  return started;
};

/** Requests the initials of these names, once each. They are added to `initials`. */
export const requestInitials = (names: readonly string[]) => {
  const unknown = names.filter((name) => !asked.has(name));
  if (unknown.length === 0) return;
  worker ??= start();
  for (const name of unknown) asked.add(name);
  worker.postMessage(unknown);
};
