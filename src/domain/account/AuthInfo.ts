import { readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { needed, readId, readInteger, readOptionalId, readText } from '../json/read';
import { record } from '../json/record';

const readLogin = record({
  id: readId,
  /** Epoch milliseconds, as every time in a record. */
  loginTime: readInteger,
  nickName: readText,
  agentAccount: readText,
  /** The session id that every request carries. */
  sid: readText,
  userGradeId: readOptionalId,
  /** 101 is a trial account; every code above 100 is restricted. */
  userType: needed(readEnum),
});

type Login = ReturnType<typeof readLogin>;

/** The login. After a logout: a record without `id`, `sid` and `userType`. */
export type AuthInfo = Partial<Login>;
export const AuthInfo = {
  loggedOut: (now: number): AuthInfo => ({ loginTime: now, nickName: '未登录' }),

  fromJson: (json: Json): AuthInfo => readLogin(json),
};
