import type { Json } from '../../src/domain/json/parseJson';
import { Accounts } from './Accounts';
import { Clock } from './Clock';
import { Draws } from './Draws';
import { Ledger } from './Ledger';
import { Orders } from './Orders';
import { defaultSettings, type Settings } from './settings';

/** Everything that one server instance knows. Nothing of it is kept anywhere else. */
export class State {
  readonly clock = new Clock();
  readonly accounts = new Accounts(this.clock);
  readonly draws = new Draws(this.clock);
  readonly ledger = new Ledger(this.clock);
  readonly orders = new Orders(this.draws, this.ledger);
  readonly settings: Settings = defaultSettings();

  /** Called when a setting has got a new value. */
  onSettingChange = (_key: string, _value: Json) => {};

  constructor() {
    const seed = { isSeed: true, balance: 10_000_000 };
    this.accounts.register('linxia', 'Play2027', seed);
    this.accounts.register('shenyu', 'Play2027', { ...seed, agent: 'linxia' });
  }

  changeSetting(key: string, value: Json) {
    this.settings[key] = value;
    this.onSettingChange(key, value);
  }
}
