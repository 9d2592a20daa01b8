import { Accounts } from './Accounts';
import { Clock } from './Clock';
import { defaultSettings, type Settings } from './settings';

/** Everything that one server instance knows. Nothing of it is kept anywhere else. */
export class State {
  readonly clock = new Clock();
  readonly accounts = new Accounts(this.clock);
  readonly settings: Settings = defaultSettings();

  constructor() {
    this.accounts.register('linxia', 'Play2027', { balance: 10_000_000 });
    this.accounts.register('shenyu', 'Play2027', { balance: 500_000, agent: 'linxia' });
  }
}
