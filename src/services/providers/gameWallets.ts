import { checkConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import { isInUse, runUnlessShared, shareLock } from '../../device/tabLocks';
import { hasGameWallets } from '../../domain/account/accountType';
import type { ProviderName } from '../../domain/providers/providers';
import { isRefusal } from '../../server/OapError';
import { eventBus } from '../../store/eventBus';
import { GameMoneyLeftEvent } from '../../store/events/GameMoneyLeftEvent';
import { store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { wait } from '../startUp/timeLimit';
import { providerCalls, type WalletCalls } from './providerCalls';

type SessionId = string | undefined;

/** The longest that a game waits for what lies with another provider. */
const patience = 10_000;

const getSessionId = (): SessionId => store.getState().authInfo?.sid;
const getWallet = (provider: ProviderName): WalletCalls => providerCalls[provider].wallet;
/** One member's wallet with the provider, as all tabs call it. Another login has nothing to do with it. */
const nameWallet = (provider: ProviderName, sid: SessionId) => `game ${provider} ${sid}`;

/** The last transfer of each wallet. */
const turns = new Map<string, Promise<unknown>>();

/** The transfers of a wallet go one after the other: "out" would else overtake "in" and leave the money behind. */
const inTurn = <T>(provider: ProviderName, sid: SessionId, work: () => Promise<T>): Promise<T> => {
  const name = nameWallet(provider, sid);
  const turn = (turns.get(name) ?? Promise.resolve()).then(work);
  turns.set(
    name,
    turn.catch((error) => debugLog(`game wallet ${provider}: ${error}`)),
  );
  return turn;
};

/** Waits until the money is where the transfers under way bring it. */
export const awaitTransfers = async (provider: ProviderName) => {
  await turns.get(nameWallet(provider, getSessionId()));
};

/** Who has got money for a game, and under which session, until it has certainly come back. */
const filled = new Map<ProviderName, SessionId>();

let renewal: ReturnType<typeof setTimeout> | undefined;
/** Several wallets often come back together. */
const renewSoon = (sid: SessionId) => {
  clearTimeout(renewal);
  renewal = setTimeout(() => getSessionId() === sid && renewBalance(), 200);
};

/**
 * Moves all there is, once. Without an answer the money may have moved or not: the balance is asked for, and nothing is
 * repeated.
 */
const move = async (provider: ProviderName, way: 'moveIn' | 'moveOut', sid: SessionId) => {
  try {
    await getWallet(provider)[way]?.(sid);
  } catch (error) {
    if (!isRefusal(error)) renewSoon(sid);
    throw error;
  }
  if (way === 'moveOut' && filled.get(provider) === sid) filled.delete(provider);
  renewSoon(sid);
};

/** Whether a wallet holds something that its member should know of. Where nobody can say, a game's money may be there. */
const hasMoneyLeft = async (provider: ProviderName, sid: SessionId) => {
  if (getSessionId() !== sid) return false;
  const balance = await getWallet(provider)
    .findBalance?.()
    .catch(() => undefined);
  const isLeft = balance ? balance.cent > 0 : filled.get(provider) === sid;
  return isLeft && getSessionId() === sid;
};

/** The pauses between looks at a wallet, in all a little longer than a transfer can last. */
const pauses = [5000, 10_000, 20_000, 30_000];

/**
 * The platform may carry out a transfer into a game only after the client has lost the answer or begun anew, and then
 * after the one that brings the money back.
 */
const awaitLateMoney = async (provider: ProviderName, sid: SessionId) => {
  for (const pause of pauses) {
    await wait(pause);
    // Another login looks by itself, and another game wants its money.
    if (getSessionId() !== sid || filled.has(provider)) return;
    if (await hasMoneyLeft(provider, sid)) {
      inTurn(provider, sid, () => bringBack(provider, sid));
      return;
    }
  }
  if (RuntimeData.get('providerWithLateMoney') === provider)
    RuntimeData.remove('providerWithLateMoney');
};

/** Brings the money back, unless a game of the provider is open in any tab: whoever closes the last one does it then. */
const bringBack = async (provider: ProviderName, sid: SessionId) => {
  try {
    await runUnlessShared(nameWallet(provider, sid), async () => {
      await move(provider, 'moveOut', sid);
      if (RuntimeData.get('providerWithLateMoney') === provider) awaitLateMoney(provider, sid);
    });
  } catch (error) {
    if (await hasMoneyLeft(provider, sid)) eventBus.post(new GameMoneyLeftEvent());
    throw error;
  }
};

/** What an earlier game hasn't given back yet belongs into the next one. */
const collectFor = (player: ProviderName, sid: SessionId) => {
  const others = [...filled.keys()].filter((provider) => provider !== player);
  const returns = others.map((provider) =>
    inTurn(provider, sid, async () => {
      if (filled.get(provider) === sid) await bringBack(provider, sid);
    }),
  );
  return Promise.race([Promise.allSettled(returns), wait(patience)]);
};

const awaitConnection = async () => {
  while ((await checkConnectivity()) === 'none') await wait(1000);
};

/**
 * The member's money follows into a game that opens. The result is for the moment when it ends, and brings the money
 * back, once; under the session that has played, also when the member has left that meanwhile.
 */
export const enterGame = (provider: ProviderName): (() => void) => {
  const { sid, userType } = store.getState().authInfo ?? {};
  const hasWallet = getWallet(provider).moveIn && userType && hasGameWallets(userType.code);
  let isOpen = true;

  const entered = inTurn(provider, sid, async () => {
    const release = await shareLock(nameWallet(provider, sid));
    if (hasWallet) {
      await collectFor(provider, sid);
      if (isOpen && getSessionId() === sid) {
        filled.set(provider, sid);
        RuntimeData.set('providerWithLateMoney', provider, true);
        const isAnswered = await move(provider, 'moveIn', sid).then(() => true, isRefusal);
        if (isAnswered) RuntimeData.remove('providerWithLateMoney');
      }
    }
    return release;
  });

  return () => {
    if (!isOpen) return;
    isOpen = false;
    inTurn(provider, sid, async () => {
      const release = await entered;
      await release();
      if (!hasWallet) return;
      await awaitConnection();
      await bringBack(provider, sid);
    });
  };
};

/** The host's own engine says that a game of the provider has ended, whoever has opened it. */
export const endHostGame = (provider: ProviderName) => {
  const sid = getSessionId();
  if (sid) inTurn(provider, sid, () => move(provider, 'moveOut', sid));
};

/** Moves money because the member wants it so. Fails as the call does. */
export const moveByHand = (provider: ProviderName, way: 'moveIn' | 'moveOut') => {
  const sid = getSessionId();
  return inTurn(provider, sid, () => move(provider, way, sid));
};

let returnedFor: SessionId;
/** The member has logged out of it; it stays open until the money is back. */
let leftSession: SessionId;

/**
 * Brings back what an earlier run of the client has left in games, once for each session: the steps of a login may run
 * again while a game is being played.
 */
export const returnGameWallets = (sid: SessionId) => {
  if (sid === returnedFor) return;
  returnedFor = sid;
  for (const provider of Object.keys(providerCalls) as ProviderName[])
    inTurn(provider, sid, async () => {
      // Those that needn't be told of the member leave the first moment of a start to the others.
      const { prepare = () => wait(1000) } = getWallet(provider);
      // Whoever has money there is known there, also without an answer now.
      if (getSessionId() === sid) await prepare().catch(() => {});
      // After its end the call would be refused as a login that has expired.
      if ([getSessionId(), leftSession].includes(sid)) await bringBack(provider, sid);
    });
};

/** Waits, though not for ever, until all tabs have brought back what they need the session for. */
export const settleGameWallets = (sid: string) => {
  leftSession = sid;
  const settle = async () => {
    await Promise.all(turns.values());
    while (await isInUse(sid)) await wait(200);
  };
  return Promise.race([settle(), wait(patience)]);
};
