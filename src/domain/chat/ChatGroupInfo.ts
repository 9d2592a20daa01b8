/*
 * Reads a group from JSON, some of whose fields are JSON text themselves. A missing id or
 * createdTime makes the whole read throw, whereas missing lists become empty and a damaged notice
 * becomes undefined, so the group still loads.
 */
import {
  asListOf,
  asText,
  ifReadable,
  member,
  needed,
  orElse,
  readFlag,
  readInteger,
  readJsonText,
  readListOf,
  readText,
} from '../json/read';
import { record } from '../json/record';
import { readMoney } from '../money/Money';
import { ChatGroupNotice } from './ChatGroupNotice';
import { ChatUserInfo } from './ChatUserInfo';
import { readName } from './readName';

export interface ChatGroupInfo extends ReturnType<typeof ChatGroupInfo.fromJson> {}
/**
 * The two user lists arrive differently: disabledMessageUsers as a text such as '["3"]',
 * adminUsers as a real list such as ['4']. Both end as lists of texts.
 */
export const ChatGroupInfo = {
  fromJson: record({
    id: needed(readText),
    name: readName,
    avatar: readText,
    ownerId: readText,
    /** The whole group is muted. */
    disabledMessage: readFlag,
    createdTime: needed(readInteger),
    userCount: readInteger,
    ownerUserInfo: member(ChatUserInfo.fromJson),
    disabledMessageUsers: orElse(readJsonText(asListOf(asText)), []),
    adminUsers: orElse(readListOf(asText), []),
    noticeJson: ifReadable(readJsonText(ChatGroupNotice.fromJson)),
    brief: readName,
    /* The group's own limits for red packets, if any. */
    minNormalPackageMoney: readMoney,
    maxNormalPackageMoney: readMoney,
    minCattlePackageMoney: readMoney,
    maxCattlePackageMoney: readMoney,
    minThunderPackageMoney: readMoney,
    maxThunderPackageMoney: readMoney,
  }),
};
