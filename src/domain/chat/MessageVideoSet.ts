import type { Json } from '../json/parseJson';
import { asListOf, asMap, asText, member, readFlag } from '../json/read';

/** Which new messages make a sound: friends unless switched off, groups only where switched on. */
export interface MessageVideoSet {
  readonly isOpen: boolean;
  readonly disableFriends: readonly string[];
  readonly openGroups: readonly string[];
}

export const readTexts = member(asListOf(asText));

export const MessageVideoSet = {
  initial: { isOpen: true, disableFriends: [], openGroups: [] } satisfies MessageVideoSet,

  fromJson(json: Json): MessageVideoSet {
    const map = asMap(json);
    return {
      isOpen: readFlag(map, 'isOpen') ?? true,
      disableFriends: readTexts(map, 'disableFriends') ?? [],
      openGroups: readTexts(map, 'openGroups') ?? [],
    };
  },
};
