import { pinyin } from 'pinyin-pro';

const findInitials = (name: string) =>
  pinyin(name, { pattern: 'first', separator: '' }).toLowerCase();

/** The library takes a phone half a second to start and longer still for a long list, so it works beside the page. */
addEventListener('message', ({ data: names }: MessageEvent<readonly string[]>) =>
  postMessage(names.map((name) => [name, findInitials(name)])),
);
