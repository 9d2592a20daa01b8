import type { Json } from '../../src/domain/json/parseJson';
import { GameBets } from '../records/GameBets';
import { Packets } from '../records/Packets';
import { Accounts } from './Accounts';
import { Captchas } from './Captchas';
import { Clock } from './Clock';
import { Draws } from './Draws';
import { Ledger } from './Ledger';
import { Orders } from './Orders';
import { Savings } from './Savings';
import { seedOrders } from './seedOrders';
import { defaultSettings, type Settings } from './settings';

/** Members who are there from the start, and who has invited them. */
const seedMembers = [
  ['linxia', ''],
  ['shenyu', 'linxia'],
  ['zhouning', 'linxia'],
] as const;

/** Everything that one server instance knows. Nothing of it is kept anywhere else. */
export class State {
  readonly clock = new Clock();
  readonly accounts = new Accounts(this.clock);
  readonly captchas = new Captchas();
  readonly draws = new Draws(this.clock);
  readonly ledger = new Ledger(this.clock, 'balance');
  readonly savings = new Savings(this.clock);
  readonly orders = new Orders(this.draws, this.ledger);
  readonly gameBets = new GameBets(this.clock);
  readonly packets = new Packets(this.clock);
  readonly settings: Settings = defaultSettings();

  /** Called when a setting has got a new value. */
  onSettingChange = (_key: string, _value: Json) => {};

  constructor() {
    for (const [name, agent] of seedMembers) {
      const account = this.accounts.register(name, 'Play2027', {
        isSeed: true,
        balance: 10_000_000,
        agent,
        earlierBets: 1_000_000,
      });
      account.gifts.commission = 12_500;
    }
    seedOrders(this);
  }

  changeSetting(key: string, value: Json) {
    this.settings[key] = value;
    this.onSettingChange(key, value);
  }
}
