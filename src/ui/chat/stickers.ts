/*
 * Turns two tables of captions and part names into stickers that can be found by their names in
 * messages. When the module loads, each row gets a name from its set and position, and a drawing
 * from the pieces in `stickerParts.ts`; both go into one map. `findSticker` reads that map, while
 * `listStickers` builds the same names again through `nameSticker`, so the two always agree.
 */
import { bodies, eyes, mouths, things } from './stickerParts';

/**
 * A misspelled part fails to compile, since the types come from the keys of the parts. Rows
 * without a thing leave out the last element.
 */
type Row = readonly [
  caption: string,
  eyes: keyof typeof eyes,
  mouth: keyof typeof mouths,
  thing?: keyof typeof things,
];

/**
 * The position of a row is its number in messages: 早安 is `mushroom/2.gif`. Add new rows at the
 * end, since an insertion would change the pictures in messages already sent.
 */
const mushroom: readonly Row[] = [
  ['你好', 'open', 'smile'],
  ['早安', 'happy', 'smile', 'sun'],
  ['午安', 'closed', 'smile', 'leaf'],
  ['晚安', 'closed', 'flat', 'moon'],
  ['再见', 'happy', 'smile', 'leaf'],
  ['谢谢', 'happy', 'smile', 'flower'],
  ['不客气', 'wink', 'smile'],
  ['对不起', 'sad', 'frown', 'drop'],
  ['没关系', 'closed', 'smile', 'heart'],
  ['好的', 'open', 'smile', 'check'],
  ['真棒', 'happy', 'laugh', 'star'],
  ['加油', 'angry', 'smile', 'star'],
  ['恭喜', 'happy', 'laugh', 'gift'],
  ['生日快乐', 'happy', 'smile', 'gift'],
  ['新年好', 'happy', 'laugh', 'flower'],
  ['想你了', 'closed', 'smile', 'heart'],
  ['抱抱', 'happy', 'cat', 'heart'],
  ['开心', 'happy', 'laugh', 'sun'],
  ['害羞', 'closed', 'wave', 'flower'],
  ['难过', 'sad', 'frown'],
  ['想哭', 'sad', 'wave', 'drop'],
  ['生气', 'angry', 'frown', 'steam'],
  ['惊讶', 'wide', 'round', 'exclamation'],
  ['为什么', 'wide', 'flat', 'question'],
  ['无语', 'flat', 'flat', 'dots'],
  ['困了', 'flat', 'round', 'sleep'],
  ['饿了', 'sad', 'wave', 'bowl'],
  ['吃饭啦', 'happy', 'laugh', 'bowl'],
  ['喝茶', 'closed', 'smile', 'cup'],
  ['下雨了', 'open', 'flat', 'umbrella'],
  ['在路上', 'open', 'smile', 'car'],
  ['等一下', 'wide', 'flat', 'clock'],
  ['我到了', 'happy', 'laugh', 'check'],
  ['在忙', 'flat', 'wave', 'book'],
  ['休息', 'closed', 'cat', 'leaf'],
  ['听歌', 'closed', 'smile', 'note'],
  ['看书', 'open', 'flat', 'book'],
  ['运动', 'open', 'laugh', 'ball'],
  ['拜托', 'sad', 'smile', 'star'],
  ['喜欢', 'happy', 'cat', 'heart'],
  ['偷笑', 'wink', 'cat'],
  ['发呆', 'wide', 'wave', 'dots'],
  ['保重', 'open', 'smile', 'flower'],
];

/**
 * The order is fixed here too, and moving one of the first rows would also change its extension.
 */
const funny: readonly Row[] = [
  ['哈哈', 'happy', 'laugh'],
  ['嘿嘿', 'wink', 'cat'],
  ['哼', 'flat', 'frown', 'steam'],
  ['哇', 'wide', 'round', 'star'],
  ['嗯嗯', 'closed', 'cat', 'check'],
  ['不要', 'angry', 'flat'],
  ['收到', 'open', 'smile', 'check'],
  ['马上来', 'open', 'laugh', 'car'],
  ['路过', 'flat', 'cat', 'leaf'],
  ['围观', 'wide', 'cat'],
  ['溜了', 'closed', 'wave', 'car'],
  ['淡定', 'flat', 'smile', 'cup'],
  ['随缘', 'closed', 'flat', 'leaf'],
  ['没问题', 'wink', 'smile', 'star'],
  ['辛苦了', 'sad', 'smile', 'cup'],
  ['太难了', 'sad', 'wave', 'drop'],
  ['服了', 'closed', 'frown', 'dots'],
  ['晕', 'wide', 'wave', 'star'],
  ['流汗', 'flat', 'wave', 'drop'],
  ['摸鱼', 'closed', 'cat', 'note'],
  ['下班', 'happy', 'laugh', 'sun'],
  ['上班', 'flat', 'frown', 'clock'],
  ['周末', 'happy', 'cat', 'ball'],
  ['开饭', 'happy', 'laugh', 'bowl'],
  ['我来了', 'happy', 'smile', 'exclamation'],
  ['真的吗', 'wide', 'round', 'question'],
  ['不知道', 'flat', 'wave', 'question'],
  ['送你', 'wink', 'smile', 'flower'],
  ['爱你', 'happy', 'cat', 'heart'],
  ['睡了', 'closed', 'round', 'sleep'],
  ['别走', 'sad', 'round', 'exclamation'],
];

const sets = { mushroom, funny };
type StickerSet = keyof typeof sets;

/* Existing messages fix these names, which don't describe the pictures. */
const nameSticker = (set: StickerSet, index: number) => {
  // Index 0 gives `jpg` and 1 gives `png`. From 2 on the lookup is undefined, so `gif` applies.
  const extension = set === 'funny' ? (['jpg', 'png'][index] ?? 'gif') : 'gif';
  return `${set}/${index + 1}.${extension}`;
};

const drawSticker = (set: StickerSet, [caption, eye, mouth, thing]: Row, index: number) => {
  // Takes the list of tones out, so that the sticker carries only the one chosen for it.
  const { tones, ...body } = bodies[set];
  // The tones repeat after four rows, so the fifth sticker has the colour of the first. Moving a
  // row changes its colour as well.
  const tone = tones[index % tones.length];
  // Eyes and mouth become one path. Without a thing, `thing` stays undefined, and `Sticker` then
  // neither draws one nor moves the figure aside.
  return { caption, ...body, tone, face: eyes[eye] + mouths[mouth], thing: thing && things[thing] };
};

/**
 * `as const` keeps each entry a pair of name and sticker, as the map needs, instead of an array of
 * either.
 */
const draw = (set: StickerSet) =>
  sets[set].map((row, index) => [nameSticker(set, index), drawSticker(set, row, index)] as const);

/**
 * The set's name starts each key, so the sets can't overwrite each other. A map also has no
 * inherited names that a message could hit.
 */
const stickers = new Map([...draw('mushroom'), ...draw('funny')]);

/** Lists the stickers of a set by their names in messages. */
export const listStickers = (set: StickerSet) =>
  sets[set].map((_, index) => nameSticker(set, index));

/** Returns the sticker of a name, or undefined for an unknown one. */
export const findSticker = (name: string) => stickers.get(name);
