import { readJsonText } from '../json/jsonText';
import type { Json, JsonMap } from '../json/parseJson';
import {
  asListOf,
  asMap,
  asText,
  member,
  readFlag,
  readInteger,
  readText,
  required,
} from '../json/read';
import { Money } from '../money/Money';
import { ChatUserInfo } from './ChatUserInfo';
import { readTexts } from './MessageVideoSet';

export interface ChatGroupInfo {
  readonly id: string;
  readonly name?: string | undefined;
  readonly avatar?: string | undefined;
  readonly ownerId?: string | undefined;
  /** The whole group is muted. */
  readonly disabledMessage?: boolean | undefined;
  readonly createdTime: number;
  readonly userCount?: number | undefined;
  readonly ownerUserInfo?: ChatUserInfo | undefined;
  readonly disabledMessageUsers: readonly string[];
  readonly adminUsers: readonly string[];
  readonly noticeJson?: JsonMap | undefined;
  readonly brief?: string | undefined;
  /* The group's own limits for red packets, where it has any. */
  readonly minNormalPackageMoney?: Money | undefined;
  readonly maxNormalPackageMoney?: Money | undefined;
  readonly minCattlePackageMoney?: Money | undefined;
  readonly maxCattlePackageMoney?: Money | undefined;
  readonly minThunderPackageMoney?: Money | undefined;
  readonly maxThunderPackageMoney?: Money | undefined;
}

const readMutedUsers = readJsonText(asListOf(asText));
const readNotice = readJsonText((json) => asMap(json));
const readMoney = member(Money.fromJson);

export const ChatGroupInfo = {
  fromJson(json: Json): ChatGroupInfo {
    const map = asMap(json);
    return {
      id: required(readText, map, 'id'),
      name: readText(map, 'name'),
      avatar: readText(map, 'avatar'),
      ownerId: readText(map, 'ownerId'),
      disabledMessage: readFlag(map, 'disabledMessage'),
      createdTime: required(readInteger, map, 'createdTime'),
      userCount: readInteger(map, 'userCount'),
      ownerUserInfo: member(ChatUserInfo.fromJson)(map, 'ownerUserInfo'),
      disabledMessageUsers: readMutedUsers(map, 'disabledMessageUsers') ?? [],
      adminUsers: readTexts(map, 'adminUsers') ?? [],
      noticeJson: readNotice(map, 'noticeJson'),
      brief: readText(map, 'brief'),
      minNormalPackageMoney: readMoney(map, 'minNormalPackageMoney'),
      maxNormalPackageMoney: readMoney(map, 'maxNormalPackageMoney'),
      minCattlePackageMoney: readMoney(map, 'minCattlePackageMoney'),
      maxCattlePackageMoney: readMoney(map, 'maxCattlePackageMoney'),
      minThunderPackageMoney: readMoney(map, 'minThunderPackageMoney'),
      maxThunderPackageMoney: readMoney(map, 'maxThunderPackageMoney'),
    };
  },
};
