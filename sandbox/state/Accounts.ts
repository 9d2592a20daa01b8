import { Refusal } from '../protocol/Refusal';
import type { Clock } from './Clock';

export const accountKinds = { 1: '会员', 101: '试玩账号', 102: '自我限制账号' } as const;

export interface Account {
  readonly id: number;
  readonly name: string;
  readonly kind: keyof typeof accountKinds;
  readonly agent: string;
  readonly createdTime: number;
  /** There from the start, not registered by a client. */
  readonly isSeed: boolean;
  password: string;
  /** In thousandths of a 元. */
  balance: number;
  loginTime: number;
  sessionId: string;
}

type Profile = Partial<Pick<Account, 'kind' | 'agent' | 'balance' | 'isSeed'>>;

const requirePassword = (password: string) => {
  if (
    password.length < 8 ||
    !/\d/.test(password) ||
    !/[a-z]/.test(password) ||
    !/[A-Z]/.test(password)
  )
    throw new Refusal('PASSWORD_INVALID', '登录密码至少8个字符，需包含数字、大写字母和小写字母');
};

export class Accounts {
  readonly #byName = new Map<string, Account>();
  readonly #bySession = new Map<string, Account>();
  /** Called with a session that has just ended. */
  onSessionEnd = (_sessionId: string) => {};

  constructor(private readonly clock: Clock) {}

  get all(): Iterable<Account> {
    return this.#byName.values();
  }

  find(name: string): Account | undefined {
    return this.#byName.get(name.toLowerCase());
  }

  register(
    name: string,
    password: string,
    { kind = 1, agent = '', balance = 0, isSeed = false }: Profile = {},
  ): Account {
    if (!/^\w{4,12}$/.test(name)) throw new Refusal('invalid_parameter', '会员账号格式错误');
    if (this.find(name)) throw new Refusal('account_exists', '该账号已被注册');
    if (kind !== 101) requirePassword(password);
    const account: Account = {
      id: 1001 + this.#byName.size,
      name,
      kind,
      agent,
      createdTime: this.clock.now(),
      isSeed,
      password,
      balance,
      loginTime: 0,
      sessionId: '',
    };
    this.#byName.set(name.toLowerCase(), account);
    return account;
  }

  /** Begins a session; the account's earlier one ends. */
  begin(account: Account): Account {
    if (account.sessionId) this.end(account);
    account.sessionId = crypto.randomUUID().replaceAll('-', '');
    account.loginTime = this.clock.now();
    this.#bySession.set(account.sessionId, account);
    return account;
  }

  end(account: Account) {
    const { sessionId } = account;
    account.sessionId = '';
    this.onSessionEnd(sessionId);
  }

  /** Whose open session it is, if it is one. */
  findOpen(sessionId: string): Account | undefined {
    const account = this.#bySession.get(sessionId);
    return account?.sessionId === sessionId ? account : undefined;
  }

  /** Whose session it is; one that has ended stays known, so that it can be told from one that never was. */
  findBySession(sessionId: string): Account {
    const account = this.#bySession.get(sessionId);
    if (!account) throw new Refusal('invalid_session', '请先登录');
    if (account.sessionId !== sessionId)
      throw new Refusal('expire_session', '登录已失效，请重新登录');
    return account;
  }
}
