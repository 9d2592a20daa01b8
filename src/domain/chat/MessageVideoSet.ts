import { asText, orElse, readFlag, readListOf } from '../json/read';
import { record } from '../json/record';

/** Which conversations make a sound: friends by default, groups only if switched on. */
export interface MessageVideoSet extends ReturnType<typeof fromJson> {}
const fromJson = record({
  isOpen: orElse(readFlag, true),
  disableFriends: orElse(readListOf(asText), []),
  openGroups: orElse(readListOf(asText), []),
});

export const MessageVideoSet = { initial: fromJson({}), fromJson };
