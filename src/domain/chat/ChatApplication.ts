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
  /** The administrators of a group, by their chat ids. */
  adminUsers: orElse(readListOf(asText), []),
});

/** Somebody wants to be a friend, or to belong to a group. */
export interface ChatApplication extends ReturnType<typeof ChatApplication.fromJson> {}
export const ChatApplication = {
  fromJson: record({
    /** Goes back to the server as it came. */
    id: needed(member((id) => (typeof id === 'number' ? id : asText(id)))),
    /** The applicant's chat id. */
    chatId: readText,
    applyUserInfo: member(readParty),
    /** The person or group that the applicant turns to. */
    relationObject: member(readParty),
    isInvite: from('isInvite.flag', orElse(readFlag, false)),
    createdTime: readInteger,
    /** 0 waiting, 1 agreed, 2 refused. */
    state: readEnum,
  }),
};
