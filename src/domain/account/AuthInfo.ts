import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, readId, readInteger, readOptionalId, readText, required } from '../json/read';

/** The login. After a logout a record without `id`, `sid` and `userType` stands in its place. */
export interface AuthInfo {
  readonly id?: string | undefined;
  /** Epoch milliseconds, as every time in a record. */
  readonly loginTime: number;
  readonly nickName?: string | undefined;
  readonly agentAccount?: string | undefined;
  /** The session id that every request carries. */
  readonly sid?: string | undefined;
  readonly userGradeId?: string | undefined;
  /** 101 is a trial account; every code above 100 is restricted. */
  readonly userType?: Enum | undefined;
}

export const AuthInfo = {
  loggedOut: (now: number): AuthInfo => ({ loginTime: now, nickName: '未登录' }),

  fromJson(json: Json): AuthInfo {
    const map = asMap(json);
    return {
      id: readId(map, 'id'),
      loginTime: required(readInteger, map, 'loginTime'),
      nickName: readText(map, 'nickName'),
      agentAccount: readText(map, 'agentAccount'),
      sid: readText(map, 'sid'),
      userGradeId: readOptionalId(map, 'userGradeId'),
      userType: required(readEnum, map, 'userType'),
    };
  },
};
