/*
 * Checks the avatars and stickers through their names, since these arrive in messages and must
 * keep their meaning.
 */
import { describe, expect, it } from 'vitest';
import { findAvatar, listAvatars } from './avatars';
import { findSticker, listStickers } from './stickers';

describe('built-in pictures of the chat', () => {
  it.each([
    ['user', 150],
    ['group/redpacket', 28],
    ['group/interest', 50],
    ['group/text', 24],
    ['group/payway', 30],
    ['group/chess_cards', 14],
  ] as const)('have a different avatar for each name in %s', (folder, count) => {
    // A name that fell back to the first avatar would make the set smaller, so the size also
    // proves that each listed name is found.
    const pictures = listAvatars(folder).map((name) => JSON.stringify(findAvatar(name)));
    expect(new Set(pictures).size).toBe(count);
  });

  it('show the first avatar for an unknown name', () => {
    const first = findAvatar('user/1.png');
    // These are just outside the range, such as 151 of 150, or have a folder that doesn't exist.
    // `constructor` would find an inherited property in a plain object.
    for (const name of [
      undefined,
      '',
      'user/0.png',
      'user/151.png',
      'group/text/25.png',
      'group/1.png',
      'constructor/1.png',
      '../user/2.png',
    ])
      expect(findAvatar(name)).toEqual(first);
  });

  it('have a sticker for each name in messages, and for no other', () => {
    expect(listStickers('mushroom')).toHaveLength(43);
    expect(listStickers('funny').slice(0, 3)).toEqual([
      'funny/1.jpg',
      'funny/2.png',
      'funny/3.gif',
    ]);
    const captions = [...listStickers('mushroom'), ...listStickers('funny')].map(
      (name) => findSticker(name)?.caption,
    );
    // 43 and 31 stickers make 74, so no caption occurs twice, not even across the sets.
    expect(new Set(captions).size).toBe(74);
    expect(findSticker('funny/3.png')).toBeUndefined();
  });
});
