import { avatarFigures, type Tint } from './avatarFigures';

type Palette = Readonly<Record<Tint | 'ground', string>>;

const palettes: readonly Palette[] = [
  { ground: '#dbebd9', main: '#2f7a45', second: '#82b08d', accent: '#e2a93b', light: '#fff' },
  { ground: '#dae6ef', main: '#3a6a80', second: '#86a8b9', accent: '#e2a93b', light: '#fff' },
  { ground: '#f3dfc3', main: '#8a5a2b', second: '#cf9c63', accent: '#c9583a', light: '#fff' },
  { ground: '#e3e0ee', main: '#5d5a93', second: '#a29ec8', accent: '#dd8557', light: '#fff' },
  { ground: '#34425f', main: '#f0dfa8', second: '#8fa9c4', accent: '#e58a5c', light: '#34425f' },
];

/** The colours of the game families. */
const groupTones = ['teal', 'violet', 'green', 'slate'].map((name) => `var(--family-${name})`);
const tones = [...groupTones, 'var(--blue)', 'var(--amber)'];

/** Groups have characters instead of figures, to tell them from people at a glance. */
const groupSigns = {
  'group/redpacket': '红福喜乐吉祥安康礼贺春年顺和美丰庆瑞宁暖缘谊诚信圆满恩惠',
  'group/interest':
    '猫狗兔鹿鱼鸟蝶蜂花草树竹梅兰菊莲山水云雨雪风月星日海江湖溪泉石林松柏枫果瓜桃梨杏米面汤糖饼船车桥灯伞',
  'group/text': '群友茶聊家书画诗歌影食旅闲学文青同乡邻里老少早晚',
  'group/payway': '快时赛六五三二大小单双龙虎豹对组直前中后定位任特肖波尾号码期',
  'group/chess_cards': '帅仕相俥傌炮兵将士象车马砲卒',
} as const;

export type AvatarFolder = 'user' | keyof typeof groupSigns;

const USER_COUNT = avatarFigures.length * palettes.length;

/** Lists the pictures in a folder by the server's names. */
export const listAvatars = (folder: AvatarFolder): readonly string[] =>
  Array.from(
    { length: folder === 'user' ? USER_COUNT : groupSigns[folder].length },
    (_, index) => `${folder}/${index + 1}.png`,
  );

interface Avatar {
  readonly ground: string;
  readonly shapes?: readonly { readonly path: string; readonly fill: string }[];
  readonly sign?: string;
}

const drawFigure = (index: number): Avatar | undefined => {
  const figure = avatarFigures[index % avatarFigures.length];
  // The figures repeat in other colours.
  const round = Math.floor(index / avatarFigures.length);
  const palette = palettes[(index + round) % palettes.length];
  if (!figure || !palette || round >= palettes.length) return undefined;
  const shapes = figure.map(([tint, path]) => ({ path, fill: palette[tint] }));
  return { ground: palette.ground, shapes };
};

const drawSign = (folder: string, index: number): Avatar | undefined => {
  const signs = new Map<string, string>(Object.entries(groupSigns)).get(folder);
  const sign = signs?.[index];
  const ground = tones[index % tones.length];
  return sign && ground ? { ground, sign } : undefined;
};

/** Returns the picture of a name. Others can send any name, so unknown ones get the first picture. */
export const findAvatar = (name = ''): Avatar => {
  const [, folder = '', number] = /^(.+)\/([1-9]\d{0,2})\.png$/.exec(name) ?? [];
  const index = Number(number) - 1;
  const avatar = folder === 'user' ? drawFigure(index) : drawSign(folder, index);
  return avatar ?? findAvatar('user/1.png');
};
