import { pinyin } from 'pinyin-pro';

const findInitials = (name: string) =>
  pinyin(name, { pattern: 'first', separator: '' }).toLowerCase();

/** Runs in a worker, because the library blocks a phone for half a second or longer. */
addEventListener('message', ({ data: names }: MessageEvent<readonly string[]>) =>
  postMessage(names.map((name) => [name, findInitials(name)])),
);
