import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { RuntimeData } from '../../device/RuntimeData';
import { HttpUtil } from '../../server/HttpUtil';
import { OapError } from '../../server/OapError';
import { eventBus } from '../../store/eventBus';
import { GameMoneyLeftEvent } from '../../store/events/NoteEvents';
import { RefreshAuthInfoAction } from '../../store/slices/authInfo';
import { store } from '../../store/store';
import { renewals } from '../account/balance';
import { GameWallet } from './GameWallet';
import { endHostGame, enterGame, settleGameWallets } from './gameWallets';

type Answer = 'done' | 'refused' | 'lost' | number;

interface Answers {
  readonly in?: Answer;
  /** One after the other; the last one repeats. */
  readonly out?: readonly Answer[];
  /** The balances that the provider reports, in the same way. */
  readonly balance?: readonly Answer[];
}

/** Answers a call; a number is a balance. */
const answer = (reply: Answer) => {
  if (reply === 'refused') throw new OapError('MSG_INFO', '');
  if (reply === 'lost') throw new OapError('network_error', '');
  return typeof reply === 'number' ? { cent: reply, amount: '0' } : null;
};

const takeNext = (replies: Answer[]) => (replies.length > 1 ? replies.shift() : replies[0]);

const report = vi.fn();
eventBus.listen(GameMoneyLeftEvent, report);

/** Lets the provider answer, and opens the member's wallet. */
const openWallet = (answers: Answers) => {
  const outs = [...(answers.out ?? ['done'])];
  const balances = [...(answers.balance ?? [0])];
  vi.spyOn(HttpUtil, 'call').mockImplementation(async (method, _version, _params, read) => {
    const replies: Record<string, () => Answer | undefined> = {
      'ag.transfer.credit.in': () => answers.in,
      'ag.transfer.credit.out': () => takeNext(outs),
      'ag.get.balance': () => takeNext(balances),
    };
    return read(answer(replies[method]?.() ?? 'done'));
  });
  const userType = { code: 1, descrip: '' };
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 'S1', loginTime: 0, userType }));
  return new GameWallet('ag', 'S1');
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', { onLine: true });
  vi.stubGlobal('localStorage', { setItem() {}, removeItem() {} });
  report.mockClear();
  RuntimeData.remove('gameMoney.ag');
});
afterAll(() => void vi.useRealTimers());

it.each<[string, Answers, states: string, reports: number]>([
  ['a usual game', {}, 'funding playing returning empty', 0],
  ['a refused transfer in', { in: 'refused' }, 'funding empty returning empty', 0],
  [
    'a lost transfer in that never arrives',
    { in: 'lost', balance: [0] },
    'funding playing returning unsure empty',
    0,
  ],
  [
    'a lost transfer in that arrives after the game',
    { in: 'lost', balance: [0, 5000, 0] },
    'funding playing returning unsure returning unsure empty',
    0,
  ],
  [
    'a lost answer to a transfer out that was made',
    { out: ['lost'], balance: [0] },
    'funding playing returning empty',
    0,
  ],
  [
    'a transfer out that the provider refuses at first',
    { out: ['refused', 'refused', 'done'], balance: [5000] },
    'funding playing returning unsure returning unsure returning empty',
    1,
  ],
  [
    'a provider that stops answering',
    { out: ['lost'], balance: ['lost'] },
    'funding playing returning unsure',
    1,
  ],
])('goes through its states in %s', async (_, answers, states, reports) => {
  const wallet = openWallet(answers);
  const history: string[] = [];
  wallet.state.subscribe(() => history.push(wallet.state.get()));
  const leave = wallet.enter(async () => {});
  await vi.advanceTimersByTimeAsync(10_000);
  leave();
  await vi.advanceTimersByTimeAsync(600_000);
  expect(history.join(' ')).toBe(states);
  expect(report).toHaveBeenCalledTimes(reports);
});

it('keeps no other transfer waiting while the device is offline', async () => {
  const wallet = openWallet({ balance: [5000, 0] });
  const leave = wallet.enter(async () => {});
  await vi.advanceTimersByTimeAsync(10_000);
  vi.stubGlobal('navigator', { onLine: false });
  leave();
  const move = vi.fn();
  wallet.move('moveIn').then(move, move);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(move).toHaveBeenCalled();
});

it('keeps money that was moved by hand, even if a further transfer is refused', async () => {
  const answers: { in: Answer } = { in: 'done' };
  const wallet = openWallet(answers);
  await wallet.move('moveIn');
  answers.in = 'refused';
  await expect(wallet.move('moveIn')).rejects.toThrow(OapError);
  wallet.returnRest();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(wallet.state.get()).toBe('playing');
});

it('renews the balance again after a lost transfer in, which may be late', async () => {
  const wallet = openWallet({ in: 'lost' });
  await expect(wallet.move('moveIn')).rejects.toThrow(OapError);
  await vi.advanceTimersByTimeAsync(1000);
  const before = renewals.get();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(renewals.get()).toBe(before + 1);
});

it("keeps the mark of another tab's money when a transfer is refused", async () => {
  await expect(openWallet({ in: 'refused' }).move('moveIn')).rejects.toThrow(OapError);
  expect(RuntimeData.get('gameMoney.ag')).toBe(true);
});

it('looks for money from another device until the provider answers', async () => {
  const wallet = openWallet({ out: ['lost', 'done'], balance: ['lost', 'lost', 5000, 0] });
  const history: string[] = [];
  wallet.state.subscribe(() => history.push(wallet.state.get()));
  wallet.returnRest();
  await vi.advanceTimersByTimeAsync(600_000);
  expect(history.join(' ')).toBe('returning unsure returning empty');
  expect(report).not.toHaveBeenCalled();
});

it("says that money has stayed in a game that the host's engine ran", async () => {
  openWallet({ out: ['refused'], balance: [5000] });
  endHostGame('ag');
  await vi.advanceTimersByTimeAsync(1000);
  expect(report).toHaveBeenCalledOnce();
});

it('does not wait for ever for a tab that keeps a game open after the logout', async () => {
  openWallet({});
  const query = vi.fn(async () => ({ held: [{ name: 'game ag S2' }] }));
  vi.stubGlobal('navigator', { onLine: true, locks: { query } });
  settleGameWallets('S2');
  await vi.advanceTimersByTimeAsync(20_000);
  const count = query.mock.calls.length;
  await vi.advanceTimersByTimeAsync(20_000);
  expect(query).toHaveBeenCalledTimes(count);
});

it('renews the balance when money returns long after its transfer has timed out', async () => {
  const wallet = openWallet({ out: ['lost'], balance: [5000, 0] });
  wallet.endHostGame();
  await vi.advanceTimersByTimeAsync(3000);
  expect(wallet.state.get()).toBe('unsure');
  const before = renewals.get();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(wallet.state.get()).toBe('empty');
  expect(renewals.get()).toBeGreaterThan(before);
});

it('renews the balance after a game that is played with it directly', () => {
  openWallet({});
  const leave = enterGame('sbo');
  const before = renewals.get();
  leave();
  expect(renewals.get()).toBe(before + 1);
});

it('keeps other tabs from ending the session until the money of a game is back', async () => {
  const held = new Set<{ readonly name: string }>();
  const request = async (
    name: string,
    { ifAvailable }: LockOptions,
    run: (lock: object | null) => unknown,
  ) => {
    if (ifAvailable && [...held].some((other) => other.name === name)) return run(null);
    const lock = { name };
    held.add(lock);
    return Promise.resolve(run(lock)).finally(() => held.delete(lock));
  };
  vi.stubGlobal('navigator', { onLine: true, locks: { request } });
  const wallet = openWallet({});
  const leave = wallet.enter(async () => {});
  await vi.advanceTimersByTimeAsync(1000);
  leave();
  for (let step = 0; step < 1000 && wallet.state.get() !== 'empty'; step += 1) {
    expect([...held].some(({ name }) => name.endsWith('S1'))).toBe(true);
    await Promise.resolve();
  }
  expect(wallet.state.get()).toBe('empty');
});
