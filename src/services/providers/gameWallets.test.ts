/*
 * Runs the wallet code of several simulated tabs against a simulated platform and checks that
 * money ends up where it belongs. `begin` resets the shared state and must come before `openTab`,
 * which loads a fresh copy of the modules with calls and locks replaced. Calls reach `carryOut`,
 * which moves money between the wallets of `Server`, while `tabs`, `exclusive` and the stubbed
 * storage connect the tabs. Time is fake, so transfers, pauses and retries progress while a test
 * awaits `pass`. The first test plays random events; the others each replay one sequence with
 * fixed delays.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { createRandom } from '../../../sandbox/lottery/random';
import type { CallOptions } from '../../server/HttpUtil';
import './ChessGameUtil'; // Compiles the code before the first test, which has a time limit.
import './PGGameUtil';

/** The platform: all money of one member, and the one session that is valid. */
interface Server {
  readonly money: Record<string, number>;
  sid: string;
  /** Percentage of calls whose request or answer is lost. */
  losses: number;
  /** Percentage of transfers that time out for the client and complete up to a minute later. */
  late: number;
  /** Delay of transfers into games, in milliseconds. They complete even if the tab closes meanwhile. */
  delay?: number;
}

/** The device's storage, shared by its tabs. */
class Storage {
  /**
   * Entries become own properties while the methods stay on the prototype, so listing the keys of
   * the object gives just what was stored.
   */
  setItem(key: string, text: string) {
    Object.assign(this, { [key]: text });
  }
  removeItem(key: string) {
    Reflect.deleteProperty(this, key);
  }
}

/** A tab with its own copy of the client's modules. */
type Tab = Awaited<ReturnType<typeof openTab>>;

const players = ['ag', 'pg', 'ibo', 'bb', 'jdb'] as const;
type Player = (typeof players)[number];

/**
 * Reads provider and direction from a method's name: `pgsoft.game.transfer.in` gives wallet `pg`,
 * inward. The second pattern is needed because a name such as one ending in `login` also ends in
 * `in`.
 */
const findTransfer = (method: string) => {
  const [, name = '', way] = /^([a-z]+).*(in|out|deposit|withdraw)$/.exec(method) ?? [];
  if (!way || /balance|account|session|login/.test(method)) return undefined;
  return { wallet: name.replace(/soft|live/, ''), isInward: way === 'in' || way === 'deposit' };
};
/**
 * The lazy first group leaves `soft` or `live` to the second one, so `pgsoft` becomes `pg`, the
 * same key that `findTransfer` gives. A name that starts with `get` stands for the main wallet.
 */
const findWallet = (method: string) =>
  /^([a-z]+?)(soft|live)?\..*(balance|money)$/.exec(method)?.[1]?.replace('get', 'main');

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

/** Calls of a closed tab stay pending. */
const never = new Promise<never>(() => {});

let tabs: Tab[] = [];
/** Transfers that took the money out of a game while it was played. */
let faults: string[] = [];
/** The exclusive holder of each lock. */
const exclusive = new Map<string, object>();

const openTab = async (server: Server, random: () => number) => {
  const life = {
    isOver: false,
    sid: server.sid,
    shares: [] as string[],
    /** By provider, or `ended` for the page of a game that is over. */
    games: new Map<string, { leave: () => void; hasMoney: boolean }>(),
    transfers: [] as string[],
  };
  // Without this, the imports below would return the modules of the previous tab, and both tabs
  // would share one store and one set of wallets.
  vi.resetModules();

  // Carries out a call on the server in one step, so the sum of all wallets is the same before and
  // after. A transfer takes everything: with 1000 in `main` and 0 in `ag`, moving in leaves 0 and
  // 1000. A call under a session other than the valid one is refused before anything moves.
  const carryOut = (method: string, sid: string | undefined, isLate = false) => {
    const transfer = findTransfer(method);
    if (sid !== server.sid) throw new OapError('expire_session', '');
    const wallet = findWallet(method);
    if (wallet) return { cent: server.money[wallet] ?? 0, amount: '0' };
    if (!transfer) return null;
    const [from, to] = transfer.isInward ? ['main', transfer.wallet] : [transfer.wallet, 'main'];
    // A withdrawal that completes late isn't counted as a fault, since it may have been requested
    // before the present game began.
    if (!transfer.isInward && !isLate)
      for (const tab of tabs)
        if (!tab.life.isOver && tab.life.sid === sid)
          if (tab.life.games.get(transfer.wallet)?.hasMoney) faults.push(method);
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
    if (life.isOver) return never;
    const sid = options.sessionId ?? store.getState().authInfo?.sid;
    const transfer = findTransfer(method);
    if (transfer) life.transfers.push(method);
    // Looked up when the call starts, so that the money is credited to the game that asked for it,
    // even if that game has been replaced by the time the transfer completes.
    const game = transfer?.isInward && life.games.get(transfer.wallet);
    // One draw decides between both kinds of loss. With `losses` at 30, a value below 15 loses the
    // request, so no money moves; from 15 to below 30 the money moves but the answer is lost.
    const fate = random() * 100;
    if (!navigator.onLine) throw new OapError('network_error', '');
    // The client sees a failure within 5 seconds, while the transfer completes within 60. That
    // lies inside the 65 seconds for which a wallet stays `unsure` after such a failure. If the
    // session has ended by then, `carryOut` throws and the money stays where it was.
    if (transfer && random() * 100 < server.late) {
      wait(random() * 60_000)
        .then(() => carryOut(method, sid, true))
        .catch(() => {});
      await wait(random() * 5000);
      throw new OapError('network_error', '');
    }
    await wait(random() * 3000);
    if (transfer?.isInward && server.delay) {
      await wait(server.delay);
      // The platform already has the request, so it completes although nobody is left to receive
      // the answer.
      if (life.isOver) carryOut(method, sid);
    }
    if (life.isOver) return never;
    if (fate < server.losses / 2) throw new OapError('network_error', '');
    const body = carryOut(method, sid);
    if (game) game.hasMoney = true;
    await wait(random() * 3000);
    if (life.isOver) return never;
    if (fate < server.losses || !navigator.onLine) throw new OapError('network_error', '');
    return read(body as never);
  };

  // `doMock` isn't hoisted, unlike `mock`, so the replacements can use `life` and `server` of this
  // tab. They affect just the imports that follow.
  vi.doMock('../../server/HttpUtil', async (load) => ({
    ...(await load<object>()),
    HttpUtil: { call },
  }));
  vi.doMock('../../device/tabLocks', () => ({
    isInUse: async () => false,
    async shareLock(name: string) {
      while (exclusive.has(name)) await wait(10);
      if (life.isOver) return never;
      life.shares.push(name);
      // Removes a single entry, so a tab that shares the same lock twice has to release it twice.
      return async () => void life.shares.splice(life.shares.indexOf(name), 1);
    },
    async runUnlessShared(name: string, work: () => Promise<void>) {
      if (life.isOver) return never;
      // The tab's own shares count too. This is why a wallet must release its lock before it
      // brings money back; otherwise the work would be skipped.
      if (exclusive.has(name) || tabs.some(({ life: { shares } }) => shares.includes(name))) return;
      exclusive.set(name, life);
      await work().finally(() => exclusive.delete(name));
    },
  }));
  const { OapError } = await import('../../server/OapError');
  const { store } = await import('../../store/store');
  const { RefreshAuthInfoAction } = await import('../../store/slices/authInfo');
  const { RuntimeData } = await import('../../device/RuntimeData');
  // Has to precede the creation of wallets, whose constructor reads the mark of an earlier run
  // from `RuntimeData`.
  await RuntimeData.loadConfig();
  const wallets = await import('./gameWallets');
  const { ChessGameUtil } = await import('./ChessGameUtil');
  const { PGGameUtil } = await import('./PGGameUtil');

  const logIn = () => {
    life.sid = server.sid;
    const userType = { code: 1, descrip: '' };
    store.dispatch(RefreshAuthInfoAction({ id: '7', sid: server.sid, loginTime: 0, userType }));
    wallets.returnGameWallets(server.sid);
  };
  const leaveGames = () => {
    for (const [player, { leave }] of [...life.games]) {
      // Removed before `leave` runs, so that the withdrawal it requests isn't recorded as a fault.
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
      // Registered before the game is entered, because `call` looks the game up here to note that
      // its money has arrived.
      life.games.set(player, game);
      game.leave = wallets.enterGame(player);
    },
    /** The member moves all money there without a game. */
    fund: (player: Player) => wallets.getGameWallet(player).move('moveIn'),
    /** The shell's engine starts a card game, perhaps without reporting the end of the one before. */
    startCards() {
      // With a card game already open, nothing is left first: the second start then reaches the
      // client without an end of the first.
      if (!life.games.has('chess')) leaveGames();
      life.games.set('chess', { leave: tab.stopCards, hasMoney: false });
      ChessGameUtil.onEvent({ dataType: 'gameStarted' });
    },
    stopCards() {
      life.games.delete('chess');
      ChessGameUtil.onEvent({ dataType: 'gameStoped' });
    },
    /** The shell's engine ends a PG game, whose page can still be open. */
    stopPG() {
      // Under the key `ended`, the page no longer counts as a game being played, but `leaveGames`
      // still calls its `leave` later. The wallet thus gets a second request to return money that
      // the host's event has already brought back.
      const page = life.games.get('pg');
      life.games.delete('pg');
      if (page) life.games.set('ended', page);
      PGGameUtil.onEvent({ dataType: 'pgGameStopped' });
    },
    async logOut() {
      const { sid } = life;
      life.sid = '';
      // The store forgets the session first, so the transfers that follow run for a session that
      // is no longer current but still valid on the server. The server ends it after the wallets
      // have settled, unless another login has replaced it meanwhile.
      store.dispatch(RefreshAuthInfoAction({ loginTime: 0 }));
      leaveGames();
      await wallets.settleGameWallets(sid);
      if (server.sid === sid) server.sid = '';
    },
    /** Closes, crashes or reloads the tab. */
    end() {
      // Pending calls of this tab never settle from here on, and its locks become free, as a
      // browser does for a closed page.
      life.isOver = true;
      life.shares = [];
      for (const [name, holder] of exclusive) if (holder === life) exclusive.delete(name);
    },
  };
  // The tab must be listed before `logIn` starts transfers, because the lock check looks for
  // shares in `tabs`.
  tabs = [...tabs.filter((other) => !other.life.isOver), tab];
  if (server.sid) logIn();
  return tab;
};

beforeAll(() => {
  vi.useFakeTimers();
});
afterAll(() => void vi.useRealTimers());

/**
 * The asynchronous variant also lets promises settle between timers; chains of calls and waits
 * would otherwise stop at their first `await`.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
const setOnline = (onLine: boolean) => vi.stubGlobal('navigator', { onLine });
const begin = (losses = 0, late = 0): Server => {
  tabs = [];
  faults = [];
  exclusive.clear();
  setOnline(true);
  vi.stubGlobal('localStorage', new Storage());
  vi.stubGlobal('document', new EventTarget());
  return { money: { main: 1000 }, sid: 'S0', losses, late };
};
/** Closes a tab. The browser shows another one before it releases the locks. */
const close = async (tab: Tab) => {
  // The closing tab still holds its locks during these 100 milliseconds, so another tab that
  // reacts to the event can't take the money yet and has to succeed later.
  document.dispatchEvent(new Event('visibilitychange'));
  await pass(100);
  tab.end();
  tabs = tabs.filter((other) => other !== tab);
};
const sum = ({ money }: Server) => Object.values(money).reduce((total, part) => total + part, 0);

it.each(Array.from({ length: 30 }, (_, seed) => seed))(
  'returns all money but what games win or lose, after any order of events (%i)',
  async (seed) => {
    // Seeded, so a failing number replays the same events. Seed 1 is a browser with 30% losses,
    // seed 2 a shell without trouble, and seed 3 a shell with 30% losses and 20% late transfers.
    const random = createRandom(`wallets ${seed}`);
    const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
    // The native shell has one tab, and an engine of its own for some games.
    const isShell = seed % 4 > 1;
    const server = begin(seed % 2 ? 30 : 0, seed % 3 ? 0 : 20);
    let logins = 0;
    let total = 1000;
    await openTab(server, random);

    const logInAgain = () => {
      logins += 1;
      server.sid = `S${logins}`;
    };
    const isLoggedIn = (tab: Tab) => tab.life.sid === server.sid;
    const commonEvents = {
      play: (tab: Tab) => isLoggedIn(tab) && tab.play(pick(players)),
      exit: (tab: Tab) => tab.leaveGames(),
      change(tab: Tab) {
        tab.leaveGames();
        if (isLoggedIn(tab)) tab.play(pick(players));
      },
      // Wins are possible wherever money lies, even after the game was left, and `total` grows
      // along with the wallet.
      round() {
        const player = pick([...players, 'chess']);
        if (!server.money[player]) return;
        server.money[player] += 7;
        total += 7;
      },
      loseConnection: () => setOnline(false),
      async regainConnection() {
        await pass(random() * 60_000);
        setOnline(true);
      },
      async logOut(tab: Tab) {
        // Not awaited: the logout waits for transfers that progress just when `pass` moves the
        // clock, so awaiting it here would hang.
        if (tab.life.sid) tab.logOut();
        await pass(20_000);
        if (!server.sid) logInAgain();
        if (tab.life.sid !== server.sid) tab.logIn();
      },
      /** Another device logs in; this one learns of it and logs in again. */
      expire(tab: Tab) {
        // The old session becomes invalid before the games are left, so their transfers out are
        // refused and the new login has to recover the money.
        logInAgain();
        tab.leaveGames();
        tab.logIn();
      },
      async reload(tab: Tab) {
        tab.end();
        await openTab(server, random);
      },
    };
    const browserEvents = {
      async openSecondTab() {
        await openTab(server, random);
      },
      // One tab has to remain, because each step picks a tab to act on.
      closeTab: (tab: Tab) => tabs.length > 1 && close(tab),
    };
    const shellEvents = {
      startCards: (tab: Tab) => isLoggedIn(tab) && tab.startCards(),
      startCardsTwice(tab: Tab) {
        if (!isLoggedIn(tab)) return;
        tab.startCards();
        tab.startCards();
      },
      stopCards: (tab: Tab) => tab.stopCards(),
      stopPG: (tab: Tab) => tab.stopPG(),
    };
    const events = { ...commonEvents, ...(isShell ? shellEvents : browserEvents) };
    const history: string[] = [];
    for (let step = 0; step < 40; step += 1) {
      const [name, happen] = pick(Object.entries<(tab: Tab) => unknown>(events));
      history.push(name);
      await happen(pick(tabs));
      await pass(random() * 8000);
      // Holds in the middle of transfers too, since money changes wallets in one step.
      expect(sum(server)).toBe(total);
      expect(faults, history.join(' ')).toEqual([]);
    }

    // With a good connection and no open game, the money returns without another login.
    server.losses = 0;
    server.late = 0;
    setOnline(true);
    for (const tab of tabs) {
      tab.leaveGames();
      if (!isLoggedIn(tab)) tab.logIn();
    }
    // Leaves room for a late transfer of up to 60 seconds and for the pauses between looks, which
    // grow from 5 to 60 seconds: 5, 10, 20, 40 and 60 add up to 135.
    await pass(300_000);
    expect(server.money, history.join(' ')).toMatchObject({ main: total });
  },
);
it('moves money in and out once for each game, even after a quick exit', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.9);
  await pass(20_000);
  // Drops the transfers that the start itself made for every wallet it looked into.
  tab.life.transfers.length = 0;
  tab.play('ag');
  // The game is left before its turn has begun, so nothing is moved in. The return still runs,
  // which gives the first `out` in the list below.
  tab.leaveGames();
  await pass(20_000);
  expect(server.money.main).toBe(1000);
  tab.play('ag');
  // With 0.9 as the random value, a request takes 2.7 seconds to arrive. The game is therefore
  // left while its transfer in is pending, and `out` has to wait its turn behind `in`.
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

it.each(players)(
  'moves all money into a game of %s and back, even if a request is lost',
  async (player) => {
    const server = begin();
    const tab = await openTab(server, () => 0.4);
    await pass(20_000);
    tab.play(player);
    await pass(20_000);
    expect(server.money[player]).toBe(1000);
    // With 0.4, the draw is 40, below half of 100, so the request itself is lost after 1.2
    // seconds, and a balance query after it meets the same fate. The wallet becomes `unsure` and
    // looks again 5 seconds later, when calls succeed.
    server.losses = 100;
    tab.leaveGames();
    await pass(3000);
    server.losses = 0;
    await pass(90_000);
    expect(server.money.main).toBe(1000);
  },
);

it('returns money when the shell reports the end of a game', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.4);
  await pass(20_000);
  for (const [player, play, stop] of [
    ['pg', () => tab.play('pg'), tab.stopPG],
    ['chess', tab.startCards, tab.stopCards],
  ] as const) {
    // Starting the card game also leaves the PG page kept as `ended`, whose second return finds an
    // empty wallet.
    play();
    await pass(20_000);
    expect(server.money[player]).toBe(1000);
    stop();
    await pass(10_000);
    expect(server.money.main).toBe(1000);
  }
});

it('returns money from an earlier run even if the member logs out at once', async () => {
  const server = begin();
  server.money.ibo = 500;
  server.money.pg = 20;
  const tab = await openTab(server, () => 0.4);
  // Too short for any transfer to arrive, so the logout overtakes the returns. The expected 1520
  // is 1000 + 500 + 20.
  await pass(500);
  tab.logOut();
  await pass(20_000);
  expect([server.money.main, server.sid]).toEqual([1520, '']);
});

it('returns money that reached a game after the client restarted', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.4);
  await pass(20_000);
  server.delay = 20_000;
  tab.play('ag');
  await pass(5000);
  tab.end();
  await openTab(server, () => 0.4);
  // The transfer arrives about 21 seconds after the start of the game, by then in the second tab's
  // time. That tab's first withdrawal found nothing, but the stored mark makes it keep looking for
  // 65 seconds.
  await pass(20_000);
  expect(server.money.ag).toBe(1000);
  await pass(60_000);
  expect(server.money.main).toBe(1000);
});

it('returns the money of a game whose tab was closed while an older tab is open', async () => {
  const server = begin();
  await openTab(server, () => 0.4);
  await pass(20_000);
  const tab = await openTab(server, () => 0.4);
  await pass(20_000);
  tab.play('bb');
  // Outlasts both the late period and the longest pause, so the older tab has had every occasion
  // to take the money out of the open game.
  await pass(100_000);
  expect(server.money.bb).toBe(1000);
  await close(tab);
  await pass(20_000);
  expect(server.money.main).toBe(1000);
});

it('returns the win of a game whose tab was closed, although all its money had been at stake', async () => {
  const server = begin();
  await openTab(server, () => 0.5);
  const tab = await openTab(server, () => 0.5);
  await pass(20_000);
  tab.play('bb');
  await pass(20_000);
  // The member looks at the older tab.
  document.dispatchEvent(new Event('visibilitychange'));
  server.money.bb = 0;
  // The wallet looks empty for longer than the late period. The lock shared by the playing tab
  // keeps the older one from recording it as `empty`, which would remove the mark and strand the
  // win.
  await pass(200_000);
  server.money.bb = 1500;
  await close(tab);
  await pass(10_000);
  expect(server.money.main).toBe(1500);
});

it('leaves money that the member has moved by hand where it is when another tab is shown', async () => {
  const server = begin();
  await openTab(server, () => 0.5);
  const tab = await openTab(server, () => 0.5);
  await pass(20_000);
  tab.fund('ibo');
  await pass(20_000);
  // No game is open, so no lock protects the money. What keeps it in place is that `move` removed
  // the mark after the transfer in.
  document.dispatchEvent(new Event('visibilitychange'));
  await pass(20_000);
  expect(server.money.ibo).toBe(1000);
});

it('returns money at the end of a card game during which the client has restarted', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.4);
  await pass(20_000);
  tab.startCards();
  await pass(20_000);
  tab.end();
  const next = await openTab(server, () => 0.4);
  // The restarted client holds no lock for the card game, so it returns the 1000 during this time.
  // The payout below replaces the wallet's content, so 1500 in `main` also proves that the 1000
  // had left before.
  await pass(100_000);
  // The last round has paid out.
  server.money.chess = 500;
  next.stopCards();
  await pass(20_000);
  expect(server.money).toMatchObject({ main: 1500, chess: 0 });
});

it('does not repeat a transfer while it is unknown where the money is', async () => {
  const server = begin();
  const tab = await openTab(server, () => 0.4);
  await pass(20_000);
  tab.play('ag');
  await pass(20_000);
  tab.life.transfers.length = 0;
  server.losses = 100;
  tab.leaveGames();
  // For ten minutes the wallet asks just for its balance, and those queries are lost as well. A
  // repeated withdrawal would appear in `transfers`, which records requests even if they fail.
  await pass(600_000);
  expect(tab.life.transfers).toEqual(['ag.transfer.credit.out']);
  // The next game gets the money that was left behind.
  server.losses = 0;
  tab.play('pg');
  await pass(30_000);
  expect(server.money.pg).toBe(1000);
});
