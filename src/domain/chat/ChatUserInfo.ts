import { readJsonText } from '../json/jsonText';
import { needed, orElse, readFlag, readInteger, readOptionalId, readText } from '../json/read';
import { record } from '../json/record';
import { MessageVideoSet } from './MessageVideoSet';
import { readName } from './readName';

/** A chat user: oneself, a friend, a group member. */
export interface ChatUserInfo extends ReturnType<typeof ChatUserInfo.fromJson> {}
export const ChatUserInfo = {
  fromJson: record({
    /** The id in chat, which differs from that of the account. */
    id: needed(readText),
    /** The id of the account. */
    uid: readOptionalId,
    nickName: readName,
    /** What others find the user by. */
    chatAccount: (map) => readText(map, 'chatAccount') || needed(readText)(map, 'id'),
    chatAccountUpdateTime: readInteger,
    avatar: readText,
    online: readFlag,
    /** The name that the own user gave this friend. */
    remarkName: readName,
    vipLevelNum: orElse(readInteger, 0),
    messageVideoSet: orElse(readJsonText(MessageVideoSet.fromJson), MessageVideoSet.initial),
  }),

  /** The name to show: the own remark, else the nickname. */
  getDtailName: (user: ChatUserInfo) => user.remarkName || user.nickName,
};
