import { Refusal } from '../protocol/Refusal';
import type { ApiRequest } from '../protocol/readRequest';
import type { Account } from '../state/Accounts';
import type { State } from '../state/State';

type Plain<Name extends string> = Name extends `${infer Known}?` ? Known : Name;

/** A call with checked parameters. A missing optional one is an empty text. */
export interface Call<Name extends string = string> {
  readonly params: { readonly [Key in Plain<Name>]: string };
  readonly state: State;
  /** The client's platform, and the address at which it reached the server. */
  readonly source: string;
  readonly origin: string;
}
export interface MemberCall<Name extends string = string> extends Call<Name> {
  readonly account: Account;
}

export interface Method {
  readonly version: string;
  /** Returns a value that can be written as JSON. Undefined members are omitted. */
  readonly answer: (request: ApiRequest, state: State) => unknown;
}
export type Methods = Readonly<Record<string, Method>>;

const readCall = <Name extends string>(
  names: readonly Name[],
  { params, source, origin }: ApiRequest,
  state: State,
): Call<Name> => {
  const known = new Set(names.map((name) => name.replace('?', '')));
  const missing = names.filter((name) => !name.endsWith('?') && params[name] === undefined);
  const unknown = Object.keys(params).filter((name) => !known.has(name));
  if (missing.length) throw new Refusal('invalid_parameter', `缺少参数：${missing}`);
  if (unknown.length) throw new Refusal('invalid_parameter', `未知参数：${unknown}`);
  const texts = Object.fromEntries([...known].map((name) => [name, params[name] ?? '']));
  return { params: texts as Call<Name>['params'], state, source, origin };
};

/** A method for everyone. It rejects ended sessions, so that the client forgets them. */
export const open = <const Name extends string>(
  names: readonly Name[],
  answer: (call: Call<Name>) => unknown,
): Method => ({
  version: '1.0',
  answer(request, state) {
    if (request.sessionId) state.accounts.findBySession(request.sessionId);
    return answer(readCall(names, request, state));
  },
});

/** A method that begins or ends a session. The client's present session is ignored. */
export const entry = <const Name extends string>(
  names: readonly Name[],
  answer: (call: Call<Name>, sessionId: string) => unknown,
): Method => ({
  version: '1.0',
  answer: (request, state) => answer(readCall(names, request, state), request.sessionId),
});

/** A method for logged-in users. */
export const member = <const Name extends string>(
  names: readonly Name[],
  answer: (call: MemberCall<Name>) => unknown,
): Method => ({
  version: '1.0',
  answer(request, state) {
    const account = state.accounts.findBySession(request.sessionId);
    return answer({ ...readCall(names, request, state), account });
  },
});

export const version2 = (method: Method): Method => ({ ...method, version: '2.0' });

/** Parses a positive integer. */
export const readCount = (text: string): number => {
  if (!/^[1-9]\d{0,6}$/.test(text)) throw new Refusal('invalid_parameter', `参数错误：${text}`);
  return Number(text);
};
