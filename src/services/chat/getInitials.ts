import { pinyin } from 'pinyin-pro';

const known = new Map<string, string>();

/** The initial letters of a Chinese name: zjy for 张佳怡. Other signs stay as they are. */
export const getInitials = (name: string): string => {
  const letters = known.get(name) ?? pinyin(name, { pattern: 'first', type: 'array' }).join('');
  known.set(name, letters);
  return letters.toLowerCase();
};
