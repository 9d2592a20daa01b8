import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { createRandom } from '../../../sandbox/lottery/random';
import type { CallOptions } from '../../server/HttpUtil';
import './gameWallets'; // There before the tabs of these tests fetch it.

/** The server's side: all money of one member, and the one session that is open. */
interface Server {
  readonly money: Record<string, number>;
  sid: string;
  /** How many of a hundred calls get lost, on their way there or back. */
  losses: number;
  /** How long it takes to carry out a transfer into a game, whatever has become of the tab. */
  delay?: number;
}

/** What the tabs keep on the device. */
class Storage {
  setItem(key: string, text: string) {
    Object.assign(this, { [key]: text });
  }
  removeItem(key: string) {
    Reflect.deleteProperty(this, key);
  }
}

/** A tab of the client with modules of its own, as far as games and their money go. */
type Tab = Awaited<ReturnType<typeof openTab>>;

const players = ['ag', 'pg', 'ibo'] as const;
type Player = (typeof players)[number];

const findTransfer = (method: string) => {
  const [, name = '', way] = /^([a-z]+).*(in|out|deposit|withdraw)$/.exec(method) ?? [];
  if (!way || /balance|account|session|login/.test(method)) return undefined;
  return { wallet: name.replace('soft', ''), isInward: way === 'in' || way === 'deposit' };
};

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

let tabs: Tab[] = [];
/** Transfers that have pulled the money out of a game that is being played. */
let faults: string[] = [];
/** Who has a wallet to himself, and until when. */
const alone = new Map<string, { tab: object; end: Promise<void> }>();

const openTab = async (server: Server, random: () => number) => {
  const life = {
    isOver: false,
    sid: server.sid,
    shares: [] as string[],
    games: new Map<Player, { leave: () => void; hasMoney: boolean }>(),
    transfers: [] as string[],
  };
  vi.resetModules();

  /** A call is carried out some time after it was sent; what a tab that has gone has sent, at once or never. */
  const carryOut = (method: string, sid: string | undefined) => {
    const transfer = findTransfer(method);
    if (sid !== server.sid) throw new OapError('expire_session', '');
    const [, wallet = ''] = /^([a-z]+).*balance$/.exec(method) ?? [];
    if (wallet) return { cent: server.money[wallet === 'get' ? 'main' : wallet] ?? 0, amount: '0' };
    if (!transfer) return null;
    const [from, to] = transfer.isInward ? ['main', transfer.wallet] : [transfer.wallet, 'main'];
    if (!transfer.isInward)
      for (const tab of tabs)
        if (!tab.life.isOver && tab.life.sid === sid)
          if (tab.life.games.get(transfer.wallet as Player)?.hasMoney) faults.push(method);
    server.money[to] = (server.money[to] ?? 0) + (server.money[from] ?? 0);
    server.money[from] = 0;
    return null;
  };

  const call = async (
    method: string,
    _version: string,
    _params: object,
    read: (body: never) => unknown,
    options: CallOptions = {},
  ) => {
    const sid = options.sessionId ?? store.getState().authInfo?.sid;
    const transfer = findTransfer(method);
    if (transfer) life.transfers.push(method);
    const game = transfer?.isInward && life.games.get(transfer.wallet as Player);
    const fate = random() * 100;
    await wait(random() * 3000);
    if (transfer?.isInward && server.delay) {
      await wait(server.delay);
      if (life.isOver) carryOut(method, sid);
    }
    if (life.isOver) return new Promise(() => {});
    if (fate < server.losses / 2) throw new OapError('network_error', '');
    const body = carryOut(method, sid);
    if (game) game.hasMoney = true;
    await wait(random() * 3000);
    if (life.isOver) return new Promise(() => {});
    if (fate < server.losses) throw new OapError('network_error', '');
    return read(body as never);
  };

  vi.doMock('../../server/HttpUtil', async (load) => ({
    ...(await load<object>()),
    HttpUtil: { call },
  }));
  vi.doMock('../../device/tabLocks', () => ({
    isInUse: async () => false,
    async shareLock(name: string) {
      await alone.get(name)?.end;
      life.shares.push(name);
      return async () => void life.shares.splice(life.shares.indexOf(name), 1);
    },
    async runUnlessShared(name: string, work: () => Promise<void>) {
      if (alone.has(name) || tabs.some(({ life: { shares } }) => shares.includes(name))) return;
      const end = work();
      alone.set(name, { tab: life, end: end.catch(() => {}) });
      await end.finally(() => alone.delete(name));
    },
  }));
  const { OapError } = await import('../../server/OapError');
  const { store } = await import('../../store/store');
  const { RefreshAuthInfoAction } = await import('../../store/slices/authInfo');
  const { RuntimeData } = await import('../../device/RuntimeData');
  await RuntimeData.loadConfig();
  const wallets = await import('./gameWallets');

  const logIn = () => {
    life.sid = server.sid;
    const userType = { code: 1, descrip: '' };
    store.dispatch(RefreshAuthInfoAction({ id: '7', sid: server.sid, loginTime: 0, userType }));
    wallets.returnGameWallets(server.sid);
  };
  const leaveGames = () => {
    for (const [player, { leave }] of [...life.games]) {
      life.games.delete(player);
      leave();
    }
  };
  const tab = {
    life,
    logIn,
    leaveGames,
    play(player: Player) {
      leaveGames();
      const game = { leave: () => {}, hasMoney: false };
      life.games.set(player, game);
      game.leave = wallets.enterGame(player);
    },
    async logOut() {
      const { sid } = life;
      life.sid = '';
      store.dispatch(RefreshAuthInfoAction({ loginTime: 0 }));
      leaveGames();
      await wallets.settleGameWallets(sid);
      if (server.sid === sid) server.sid = '';
    },
    /** The tab closes, crashes or loads anew. */
    end() {
      life.isOver = true;
      life.shares = [];
      for (const [name, owner] of alone) if (owner.tab === life) alone.delete(name);
    },
  };
  tabs = [...tabs.filter((other) => !other.life.isOver), tab];
  if (server.sid) logIn();
  return tab;
};

beforeAll(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', { onLine: true });
});
afterAll(() => void vi.useRealTimers());

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
const begin = (losses = 0): Server => {
  tabs = [];
  faults = [];
  alone.clear();
  vi.stubGlobal('localStorage', new Storage());
  return { money: { main: 1000 }, sid: 'S0', losses };
};
const sum = ({ money }: Server) => Object.values(money).reduce((total, part) => total + part, 0);

it.each(Array.from({ length: 8 }, (_, seed) => seed))(
  'lets only games change what a member has, in any order of events (%i)',
  async (seed) => {
    const random = createRandom(`wallets ${seed}`);
    const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
    const server = begin(seed % 2 ? 30 : 0);
    let logins = 0;
    let total = 1000;
    await openTab(server, random);

    const logInAgain = () => {
      logins += 1;
      server.sid = `S${logins}`;
    };
    const events = {
      play: (tab: Tab) => tab.life.sid === server.sid && tab.play(pick(players)),
      exit: (tab: Tab) => tab.leaveGames(),
      /** Out, and at once into another game. */
      change(tab: Tab) {
        tab.leaveGames();
        if (tab.life.sid === server.sid) tab.play(pick(players));
      },
      round() {
        const player = pick(players);
        if (!server.money[player]) return;
        server.money[player] += 7;
        total += 7;
      },
      async logOut(tab: Tab) {
        if (tab.life.sid) tab.logOut();
        await pass(20_000);
        if (!server.sid) logInAgain();
        if (tab.life.sid !== server.sid) tab.logIn();
      },
      /** Another device logs in; this one hears of it and begins anew. */
      expire(tab: Tab) {
        logInAgain();
        tab.leaveGames();
        tab.logIn();
      },
      async reload(tab: Tab) {
        tab.end();
        await openTab(server, random);
      },
      async secondTab() {
        await openTab(server, random);
      },
    };
    for (let step = 0; step < 40; step += 1) {
      await events[pick(Object.keys(events) as (keyof typeof events)[])](pick(tabs));
      await pass(random() * 8000);
      expect(sum(server)).toBe(total);
      expect(faults).toEqual([]);
    }

    // Whatever was left behind comes back with the next start.
    server.losses = 0;
    logInAgain();
    for (const tab of tabs) tab.end();
    await openTab(server, random);
    await pass(30_000);
    expect(server.money.main).toBe(total);
  },
);

it('moves the money in and out once for each game, also after a quick exit', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.9);
  await pass(20_000);
  tab.life.transfers.length = 0;
  tab.play('ag');
  tab.leaveGames();
  await pass(20_000);
  expect(server.money.main).toBe(1000);
  tab.play('ag');
  await pass(1000);
  tab.leaveGames();
  tab.play('pg');
  await pass(30_000);
  expect(server.money.pg).toBe(1000);
  tab.leaveGames();
  await pass(30_000);
  expect(server.money.main).toBe(1000);
  expect(tab.life.transfers).toMatchInlineSnapshot(`
    [
      "ag.transfer.credit.out",
      "ag.transfer.credit.in",
      "ag.transfer.credit.out",
      "pgsoft.game.transfer.in",
      "pgsoft.game.transfer.out",
    ]
  `);
});

it('brings back what an earlier run has left also when the member logs out at once', async () => {
  const server = begin();
  server.money.ibo = 500;
  server.money.pg = 20;
  const tab = await openTab(server, () => 0.4);
  await pass(500);
  tab.logOut();
  await pass(20_000);
  expect([server.money.main, server.sid]).toEqual([1520, '']);
});

it('brings back what has got into a game only after the client had begun anew', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.4);
  await pass(20_000);
  server.delay = 20_000;
  tab.play('ag');
  await pass(5000);
  tab.end();
  await openTab(server, () => 0.4);
  await pass(20_000);
  expect(server.money.ag).toBe(1000);
  await pass(60_000);
  expect(server.money.main).toBe(1000);
});

it('never repeats a transfer by itself when its answer is lost', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.4);
  await pass(20_000);
  tab.play('ag');
  await pass(20_000);
  tab.life.transfers.length = 0;
  server.losses = 100;
  tab.leaveGames();
  await pass(600_000);
  expect(tab.life.transfers).toEqual(['ag.transfer.credit.out']);
  // The next game gets what was left behind.
  server.losses = 0;
  tab.play('pg');
  await pass(30_000);
  expect(server.money.pg).toBe(1000);
});
