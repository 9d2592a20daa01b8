import { readJsonText } from '../json/jsonText';
import type { Json } from '../json/parseJson';
import { asMap, readFlag, readInteger, readText, required } from '../json/read';
import { MessageVideoSet } from './MessageVideoSet';

/** A chat user: oneself, a friend, a group member. */
export interface ChatUserInfo {
  readonly id: string;
  readonly uid?: number | undefined;
  readonly nickName?: string | undefined;
  readonly chatAccount: string;
  readonly chatAccountUpdateTime?: number | undefined;
  readonly avatar?: string | undefined;
  readonly online?: boolean | undefined;
  /** The name that the own user gave this friend. */
  readonly remarkName?: string | undefined;
  readonly vipLevelNum: number;
  readonly messageVideoSet: MessageVideoSet;
}

const readSoundSetting = readJsonText(MessageVideoSet.fromJson);

export const ChatUserInfo = {
  fromJson(json: Json): ChatUserInfo {
    const map = asMap(json);
    const id = required(readText, map, 'id');
    return {
      id,
      uid: readInteger(map, 'uid'),
      nickName: readText(map, 'nickName'),
      chatAccount: readText(map, 'chatAccount') || id,
      chatAccountUpdateTime: readInteger(map, 'chatAccountUpdateTime'),
      avatar: readText(map, 'avatar'),
      online: readFlag(map, 'online'),
      remarkName: readText(map, 'remarkName'),
      vipLevelNum: readInteger(map, 'vipLevelNum') ?? 0,
      messageVideoSet: readSoundSetting(map, 'messageVideoSet') ?? MessageVideoSet.initial,
    };
  },

  /** The name to show: the own remark, else the nickname. */
  getDtailName: (user: ChatUserInfo) => user.remarkName || user.nickName,
};
