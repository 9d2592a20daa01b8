import {
  ifReadable,
  needed,
  orElse,
  readFlag,
  readInteger,
  readJsonText,
  readOptionalId,
  readText,
} from '../json/read';
import { record } from '../json/record';
import { MessageVideoSet } from './MessageVideoSet';
import { cutName, readName } from './readName';

/** A chat user: the member, a friend or a group member. */
export interface ChatUserInfo extends ReturnType<typeof ChatUserInfo.fromJson> {}
export const ChatUserInfo = {
  fromJson: record({
    /** The id in the chat, not the account's id. */
    id: needed(readText),
    /** The account's id. */
    uid: readOptionalId,
    nickName: readName,
    /** The name by which others can search for the user. */
    chatAccount: (map) => readText(map, 'chatAccount') || needed(readText)(map, 'id'),
    chatAccountUpdateTime: readInteger,
    avatar: readText,
    online: readFlag,
    /** The member's own name for this friend, uncut because the member can edit it. */
    remarkName: readText,
    vipLevelNum: orElse(readInteger, 0),
    messageVideoSet: orElse(
      ifReadable(readJsonText(MessageVideoSet.fromJson)),
      MessageVideoSet.initial,
    ),
  }),

  /** The name to show: the member's own name for the friend, or the nickname. */
  getDtailName: (user: ChatUserInfo) => cutName(user.remarkName ?? '') || user.nickName,
};
