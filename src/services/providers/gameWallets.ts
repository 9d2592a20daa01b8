import { RuntimeData } from '../../device/RuntimeData';
import { isInUse } from '../../device/tabLocks';
import { wait } from '../../device/timing';
import { hasGameWallets } from '../../domain/account/accountType';
import type { ProviderName } from '../../domain/providers/providers';
import { store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { GameWallet } from './GameWallet';
import { providerCalls } from './providerCalls';

/** How long a game waits for money from other games, and a logout for money from all of them. */
const PATIENCE_MS = 10_000;

/** The wallets of each session, since money returns under the session that has played. */
const sessions = new Map<string | undefined, Readonly<Record<ProviderName, GameWallet>>>();

const getWallets = (sid: string | undefined) => {
  const known = sessions.get(sid);
  if (known) return known;
  const names = Object.keys(providerCalls) as ProviderName[];
  const created = Object.fromEntries(names.map((name) => [name, new GameWallet(name, sid)]));
  const wallets = created as Record<ProviderName, GameWallet>;
  sessions.set(sid, wallets);
  return wallets;
};

/** Returns the current member's wallet. */
export const getGameWallet = (provider: ProviderName) =>
  getWallets(store.getState().authInfo?.sid)[provider];

/**
 * Moves all money into the wallet of a game that opens. Returns a function for the end of the game, which brings the
 * money back.
 */
export const enterGame = (provider: ProviderName): (() => void) => {
  const { sid, userType } = store.getState().authInfo ?? {};
  // Games without a wallet are played with the balance itself.
  if (!('moveIn' in providerCalls[provider].wallet)) return renewBalance;
  if (!userType || !hasGameWallets(userType.code)) return () => {};
  const wallets = getWallets(sid);
  const collectOthers = () => {
    const filled = Object.values(wallets).filter(
      (wallet) => wallet !== wallets[provider] && wallet.state.get() !== 'empty',
    );
    const returns = filled.map((wallet) => wallet.collect());
    return Promise.race([Promise.allSettled(returns), wait(PATIENCE_MS)]);
  };
  return wallets[provider].enter(collectOthers);
};

/** Brings the money back when the host's own engine reports the end of a game, also of one from an earlier run. */
export const endHostGame = (provider: ProviderName) => {
  const wallet = getGameWallet(provider);
  if (wallet.sid) wallet.endHostGame();
};

/** Brings back what an earlier run has left in games, once for each session. */
export const returnGameWallets = (sid: string | undefined) => {
  for (const wallet of Object.values(getWallets(sid))) wallet.returnRest();
};

const returnMarkedWallets = async () => {
  const { isLogin, authInfo } = store.getState();
  if (!isLogin || document.visibilityState === 'hidden') return;
  const wallets = Object.values(getWallets(authInfo?.sid));
  await RuntimeData.reload(wallets.map(({ mark }) => mark));
  for (const wallet of wallets) wallet.returnMarked();
};
// Another tab may have closed during a game. The browser releases its locks a moment later.
globalThis.document?.addEventListener('visibilitychange', () =>
  setTimeout(returnMarkedWallets, 1000),
);

/** Waits until all tabs have brought back the money of a session that is about to end, but not for ever. */
export const settleGameWallets = (sid: string) => {
  const end = performance.now() + PATIENCE_MS;
  const settleThisTab = () =>
    Promise.all(Object.values(getWallets(sid)).map((wallet) => wallet.settleAfterLogout()));
  const settle = async () => {
    await settleThisTab();
    // The system may have frozen a tab with an open game.
    while (performance.now() < end && (await isInUse(sid))) await wait(200);
    // A game that was still open starts to return its money when it releases its lock.
    await settleThisTab();
  };
  return Promise.race([settle(), wait(PATIENCE_MS)]);
};
