import { pinyin } from 'pinyin-pro';

/** The library takes a phone half a second to start and longer still for a long list, so it works beside the page. */
addEventListener('message', ({ data: names }: MessageEvent<readonly string[]>) =>
  postMessage(names.map((name) => [name, pinyin(name, { pattern: 'first', separator: '' })])),
);
