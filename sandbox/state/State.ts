import type { Json } from '../../src/domain/json/parseJson';
import { Chat } from '../chat/Chat';
import { seedChat } from '../chat/seedChat';
import { Plays } from '../games/Plays';
import { Commissions } from '../records/Commissions';
import { createPasts } from '../records/createPasts';
import { GameBets } from '../records/GameBets';
import { Packets } from '../records/Packets';
import { Accounts } from './Accounts';
import { Captchas } from './Captchas';
import { Clock } from './Clock';
import { Draws } from './Draws';
import { formatDay } from './dates';
import { Ledger } from './Ledger';
import { Orders } from './Orders';
import { Savings } from './Savings';
import { defaultSettings, type Settings } from './settings';

const DAY = 86_400_000;

/** The members who exist from the start, with the member who invited each. */
const seedMembers = [
  ['linxia', ''],
  ['shenyu', 'linxia'],
  ['zhouning', 'linxia'],
] as const;

/** Invited users on two more levels. */
const seedFriends = [
  ['baihe', 'shenyu'],
  ['moran', 'shenyu'],
  ['qingye', 'baihe'],
] as const;

/** The complete state of one server instance. */
export class State {
  readonly clock = new Clock();
  readonly accounts = new Accounts(this.clock);
  readonly captchas = new Captchas();
  readonly draws = new Draws(this.clock);
  readonly #findPast = createPasts(this.clock.now());
  readonly ledger = new Ledger(this.clock, 'balance', 500_001, (of) =>
    this.commissions.addClaims(of, this.#findPast(of).ledger),
  );
  readonly savings = new Savings(this.clock, (of) => this.#findPast(of).savings);
  readonly orders = new Orders(this.draws, this.ledger, 800_001, this.#findPast);
  readonly gameBets = new GameBets(this.clock);
  readonly plays = new Plays(this.ledger, this.gameBets);
  readonly commissions = new Commissions(this);
  readonly packets = new Packets(this.clock);
  readonly settings: Settings = defaultSettings();
  readonly chat = new Chat(this);

  /** Called after a setting has changed. */
  onSettingChange = (_key: string, _value: Json) => {};

  constructor() {
    for (const [name, agent] of seedMembers) {
      const account = this.accounts.register(name, 'Play2027', {
        isSeed: true,
        balance: 10_000_000,
        createdTime: this.clock.now() - 101 * DAY,
        agent,
      });
      account.vipLevel = 1;
      account.bonus = { day: formatDay(this.clock.now()), bets: 1_000_000, rate: '0.3' };
      Object.assign(account.gifts, { vip: 8000, daily: 3000 });
      // The messages of the first weeks are already read.
      for (let id = 1; id <= 18; id += 1) account.readMessages.add(id);
    }
    seedChat(this);
    this.#bringFriends();
  }

  /** Adds the users invited by the members. The last one has just registered. */
  #bringFriends() {
    const createdTime = this.clock.now() - 101 * DAY;
    for (const [name, agent] of seedFriends)
      this.accounts.register(name, 'Play2027', { isSeed: true, createdTime, agent });
    this.accounts.register('xinyue', 'Play2027', { agent: 'linxia' });
  }

  changeSetting(key: string, value: Json) {
    this.settings[key] = value;
    this.onSettingChange(key, value);
  }
}
