import { Refusal } from '../protocol/Refusal';
import type { Clock } from './Clock';
import { isDynamicCode } from './dynamicCode';

export const accountKinds = { 1: '会员', 101: '试玩账号', 102: '自我限制账号' } as const;

export interface Account {
  readonly id: number;
  readonly name: string;
  readonly kind: keyof typeof accountKinds;
  /** The member who invited this one. Empty for none. */
  readonly agent: string;
  readonly createdTime: number;
  /** Whether the account exists from the start. */
  readonly isSeed: boolean;
  password: string;
  /** Six digits. Empty until set. */
  paymentPassword: string;
  /** The authenticator's secret, and whether a first code has confirmed it. */
  secretKey: string;
  isSecretBound: boolean;
  /** In thousandths of a 元: the main balance, the savings, and each game provider's wallet. */
  balance: number;
  savings: number;
  readonly wallets: Map<string, number>;
  vipLevel: number;
  /** The basis of the present daily bonus: the bets of the previous day, and the rate. */
  bonus: { readonly day: string; readonly bets: number; readonly rate: string };
  /** The gifts that can be claimed. */
  readonly gifts: { vip: number; daily: number };
  readonly contacts: Record<string, string>;
  readonly logins: { readonly time: number; readonly source: string }[];
  readonly readMessages: Set<number>;
  lastSignDay: string;
  sessionId: string;
}

type Profile = Partial<
  Pick<Account, 'kind' | 'agent' | 'balance' | 'isSeed' | 'contacts' | 'createdTime'>
>;

export const checkNewPassword = (password: string, repeated: string) => {
  if (password !== repeated) throw new Refusal('PASSWORD_INVALID', '两次输入的密码不一致');
  if (password.length < 8 || ![/\d/, /[a-z]/, /[A-Z]/].every((part) => part.test(password)))
    throw new Refusal('PASSWORD_INVALID', '登录密码至少8个字符，需包含数字、大写字母和小写字母');
};

/** Checks the dynamic code, if the account has an authenticator. */
export const checkDynamicCode = (account: Account, code: string) => {
  if (account.isSecretBound ? !isDynamicCode(account.secretKey, code) : code !== '')
    throw new Refusal('google_code_invalid', '动态验证码错误');
};

export class Accounts {
  readonly #byName = new Map<string, Account>();
  readonly #bySession = new Map<string, Account>();
  /** Logins that lack only their dynamic code. */
  readonly #prepared = new Map<string, Account>();
  #lastTrial = 1000;
  /** Called after a session has ended. */
  onSessionEnd = (_sessionId: string) => {};

  constructor(private readonly clock: Clock) {}

  get all(): readonly Account[] {
    return [...this.#byName.values()];
  }

  find(name: string): Account | undefined {
    return this.#byName.get(name.toLowerCase());
  }

  /** Returns a unique name for a trial account. */
  createTrialName(): string {
    do this.#lastTrial += 1;
    while (this.find(`try${this.#lastTrial}`));
    return `try${this.#lastTrial}`;
  }

  register(name: string, password: string, profile: Profile = {}): Account {
    if (!/^\w{4,12}$/.test(name)) throw new Refusal('invalid_parameter', '会员账号格式错误');
    if (this.find(name)) throw new Refusal('account_exists', '该账号已被注册');
    const account: Account = {
      id: 1001 + this.#byName.size,
      name,
      kind: 1,
      agent: '',
      createdTime: this.clock.now(),
      isSeed: false,
      password,
      paymentPassword: '',
      secretKey: '',
      isSecretBound: false,
      balance: 0,
      savings: 0,
      wallets: new Map(),
      vipLevel: 0,
      bonus: { day: '', bets: 0, rate: '0' },
      gifts: { vip: 0, daily: 0 },
      contacts: {},
      logins: [],
      readMessages: new Set(),
      lastSignDay: '',
      sessionId: '',
      ...profile,
    };
    this.#byName.set(name.toLowerCase(), account);
    return account;
  }

  /** Remembers a login with a correct password until its dynamic code arrives. */
  prepare(account: Account): string {
    const sid = crypto.randomUUID().replaceAll('-', '');
    this.#prepared.set(sid, account);
    return sid;
  }

  findPrepared(sid: string): Account {
    const account = this.#prepared.get(sid);
    if (!account) throw new Refusal('login_failed', '登录已超时，请重新登录');
    return account;
  }

  /** Begins a session and ends the account's earlier one. */
  begin(account: Account, source: string): Account {
    this.end(account);
    for (const [sid, waiting] of this.#prepared)
      if (waiting === account) this.#prepared.delete(sid);
    account.sessionId = crypto.randomUUID().replaceAll('-', '');
    account.logins.unshift({ time: this.clock.now(), source });
    this.#bySession.set(account.sessionId, account);
    return account;
  }

  end(account: Account) {
    const { sessionId } = account;
    account.sessionId = '';
    if (sessionId) this.onSessionEnd(sessionId);
  }

  /** Returns the account of an open session. */
  findOpen(sessionId: string): Account | undefined {
    const account = this.#bySession.get(sessionId);
    return account?.sessionId === sessionId ? account : undefined;
  }

  /** Returns the account of an open session. Unknown and ended sessions are rejected with different codes. */
  findBySession(sessionId: string): Account {
    if (!this.#bySession.has(sessionId)) throw new Refusal('invalid_session', '请先登录');
    const account = this.findOpen(sessionId);
    if (!account) throw new Refusal('expire_session', '登录已失效，请重新登录');
    return account;
  }
}
