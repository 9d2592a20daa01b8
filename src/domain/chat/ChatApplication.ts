import { readEnum } from '../enums/Enum';
import {
  asText,
  from,
  member,
  needed,
  orElse,
  readFlag,
  readInteger,
  readListOf,
  readText,
} from '../json/read';
import { record } from '../json/record';
import { readName } from './readName';

const readParty = record({
  id: readText,
  /** A person's name. */
  nickName: readName,
  /** A group's name. */
  name: readName,
  avatar: readText,
  /** The chat ids of a group's administrators. */
  adminUsers: orElse(readListOf(asText), []),
});

/** An application for a friendship or for membership in a group. */
export interface ChatApplication extends ReturnType<typeof ChatApplication.fromJson> {}
export const ChatApplication = {
  fromJson: record({
    /** Sent back to the server unchanged. */
    id: needed(member((id) => (typeof id === 'number' ? id : asText(id)))),
    /** The applicant's chat id. */
    chatId: readText,
    applyUserInfo: member(readParty),
    /** The friend or group applied to. */
    relationObject: member(readParty),
    isInvite: from('isInvite.flag', orElse(readFlag, false)),
    createdTime: readInteger,
    /** 0 pending, 1 accepted, 2 rejected. */
    state: readEnum,
  }),
};
