import { asText, orElse, readFlag, readListOf } from '../json/read';
import { record } from '../json/record';

/** Which new messages make a sound: friends unless switched off, groups only where switched on. */
export interface MessageVideoSet extends ReturnType<typeof fromJson> {}
const fromJson = record({
  isOpen: orElse(readFlag, true),
  disableFriends: orElse(readListOf(asText), []),
  openGroups: orElse(readListOf(asText), []),
});

export const MessageVideoSet = { initial: fromJson({}), fromJson };
