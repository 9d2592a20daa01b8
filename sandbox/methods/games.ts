/*
 * Answers the calls that connect a member with outside games: setting up an account, showing a
 * wallet, moving money and starting a play. Each provider has a wallet in `account.wallets`, keyed
 * by the same name that its bets use. Money moves between that wallet and the main balance, always
 * as a whole. Launch calls begin a play in `state.plays` and hand its token to the client, mostly
 * inside an address, wrapped as the provider's client code expects.
 */
import { Refusal } from '../protocol/Refusal';
import type { Provider } from '../records/GameBets';
import { startOfDay } from '../state/dates';
import { money } from '../state/money';
import type { State } from '../state/State';
import { type MemberCall, type Methods, member, open } from './method';

/** Moves the whole balance into the provider's wallet, or everything back. */
const moveMoney = (name: string, isInward: boolean) =>
  member([], ({ state, account }) => {
    // A wallet that has not been used yet has no entry and counts as 0.
    const held = account.wallets.get(name) ?? 0;
    // Both amounts are read before anything changes. With a balance of 30,000 and 5,000 in the
    // wallet, moving in leaves 35,000 in the wallet and books -30,000; moving out empties it and
    // books +5,000.
    const moved = isInward ? account.balance : held;
    // Thrown before the first write, so a refused transfer leaves wallet and balance as they were.
    // Moving money out isn't restricted.
    if (isInward && account.kind > 100)
      throw new Refusal('forbidden', '对不起，试玩账号不能使用此功能');
    account.wallets.set(name, isInward ? held + moved : 0);
    // Moving nothing still succeeds, but leaves no entry in the ledger.
    if (moved)
      state.ledger.change(
        account,
        isInward ? -moved : moved,
        'OTHER',
        isInward ? `转入${name}` : `${name}转出`,
      );
    return true;
  });

const showWallet = (name: string) =>
  member([], ({ account }) => money(account.wallets.get(name) ?? 0));

/**
 * No account has to be created in advance, because wallets appear on first use. The call still
 * requires a session and refuses unknown parameters.
 */
const setUp = member([], () => true);

/** The kind and name under which each provider records the games opened here. */
const demos = {
  AG: ['1', '百家乐'],
  BB: ['3', '骰宝'],
  PG: ['1', '渔火'],
  JDB: ['1', '花灯'],
  IBO: ['1', '足球'],
  SBO: ['1', '足球'],
  棋牌: ['1', '斗地主'],
} as const;

/**
 * Starts a play and returns its token. The card game's launch call uses it directly, since it
 * answers with the token and not with an address.
 */
const beginPlay = ({ state, account }: MemberCall, provider: Provider) => {
  // The kind matters later: `gameKind` filters compare with it, and a bet of kind 3 gets a round
  // number in the live games' list.
  const [kind, game] = demos[provider];
  return state.plays.begin({ account, provider, kind, game });
};

/** Returns the address at which the member plays. Like real games, it belongs to another site than the client. */
const openGame = (call: MemberCall, provider: Provider) => {
  const site = call.origin.replace('//localhost', '//games.localhost');
  // Building the address begins a play, so calling this twice starts two plays with separate calls
  // to `begin`.
  return `${site}/sandbox/game.html?name=${encodeURIComponent(provider)}&token=${beginPlay(call, provider)}`;
};

const HOUR = 3_600_000;

/** Card games are always open, except 斗地主: its next opening is at noon, for two hours. */
const listOpenTimes = (state: State) =>
  [2, 4, 17, 15, 5, 11, 16, 7, 3, 6, 18, 9].map((gameType) => {
    // Times are counted from the start of the server clock's current day, not from the present
    // moment.
    const start = startOfDay(state.clock.now());
    const isOver = state.clock.now() > start + 14 * HOUR;
    // Once 14:00 has passed, 36 hours lead to noon of the next day. At 13:00 the running opening
    // from 12:00 to 14:00 is still returned, at 15:00 tomorrow's. At exactly 14:00 it is still
    // today's.
    const noon = start + (isOver ? 36 : 12) * HOUR;
    return gameType === 3
      ? { gameType, startTime: noon, endTime: noon + 2 * HOUR }
      : { gameType, startTime: start, endTime: start + 24 * HOUR };
  });

/**
 * Answers differ in form on purpose: a bare address, an object, JSON inside a text, or a script
 * that redirects. Parameters such as `gameId` are required but don't choose the game, which comes
 * from `demos`. The SBO address loses its scheme and starts with two slashes.
 */
export const gameMethods: Methods = {
  'ag.check.or.create.game.account': setUp,
  'ag.get.balance': showWallet('AG'),
  'ag.transfer.credit.in': moveMoney('AG', true),
  'ag.transfer.credit.out': moveMoney('AG', false),
  'ag.forwardGame': member(['gameType', 'dm'], (call) => openGame(call, 'AG')),

  'bblive.createSession': setUp,
  'bblive.check.usr.balance': showWallet('BB'),
  'bblive.transfer.in': moveMoney('BB', true),
  'bblive.transfer.out': moveMoney('BB', false),
  'bblive.getGameUrl': member(['uriMethod', 'activeSite?', 'gametype?', 'gamecode?'], (call) =>
    openGame(call, 'BB'),
  ),

  'chess.game.login.or.register': setUp,
  'chess.game.check.money': showWallet('棋牌'),
  'chess.game.transfer.in': moveMoney('棋牌', true),
  'chess.game.transfer.out': moveMoney('棋牌', false),
  'chess.game.launchGame': member(['checkOpenTime'], (call) => ({
    token: beginPlay(call, '棋牌'),
    ...(call.params.checkOpenTime === 'true' && { listGameOpenTime: listOpenTimes(call.state) }),
  })),
  'chess.game.room.open.time.list.server': open([], ({ state }) => listOpenTimes(state)),

  'ibo.check.or.create.game.account': setUp,
  'ibo.get.balance': showWallet('IBO'),
  'ibo.deposit': moveMoney('IBO', true),
  'ibo.withdraw': moveMoney('IBO', false),
  'ibo.launchGame': member([], (call) => ({ launchgameurl: openGame(call, 'IBO') })),

  'pgsoft.game.check.balance': showWallet('PG'),
  'pgsoft.game.transfer.in': moveMoney('PG', true),
  'pgsoft.game.transfer.out': moveMoney('PG', false),
  'pgsoft.game.enable': member(['gameId'], () => ({ data: { pggame_enable: 'Y' } })),
  'pgsoft.game.launchhtml': member(
    ['gameId'],
    (call) => `<script>location = ${JSON.stringify(openGame(call, 'PG'))}</script>`,
  ),
  'pgsoft.game.lobbyhtml': member([], (call) => openGame(call, 'PG')),

  'jdbsoft.game.check.balance': showWallet('JDB'),
  'jdbsoft.game.transfer.in': moveMoney('JDB', true),
  'jdbsoft.game.transfer.out': moveMoney('JDB', false),
  'jdbsoft.game.enable': member(['gameId'], () => ({ data: { jdbgame_enable: 'Y' } })),
  'jdbsoft.game.launch': member(['gameId'], (call) =>
    JSON.stringify({ data: { game_url: openGame(call, 'JDB') } }),
  ),
  'jdbsoft.game.lobbyhtml': member([], (call) => openGame(call, 'JDB')),

  'sbosoft.game.transfer.out': moveMoney('SBO', false),
  'sbosoft.game.launch': member(['gameId'], (call) =>
    JSON.stringify({ data: openGame(call, 'SBO').replace(/^https?:/, '') }),
  ),
};
