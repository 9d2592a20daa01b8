import { checkConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import { runUnlessShared, shareLock } from '../../device/tabLocks';
import { wait } from '../../device/timing';
import type { ProviderName } from '../../domain/providers/providers';
import { isRefusal } from '../../server/OapError';
import { eventBus } from '../../store/eventBus';
import { GameMoneyLeftEvent } from '../../store/events/NoteEvents';
import { createObservable } from '../../store/observable';
import { store } from '../../store/store';
import { renewBalance } from '../account/balance';
import { awaitLateCharge } from '../payments/pay';
import { providerCalls, type WalletCalls } from './providerCalls';

/**
 * The state of a wallet, as far as this client knows:
 * - `empty`: There is no money in it.
 * - `funding`: A transfer into it is pending.
 * - `playing`: It holds the money of a game, or what the member has moved there.
 * - `returning`: A transfer out of it is pending.
 * - `unsure`: Money that should have come back may still be in it, or may still arrive.
 */
export type WalletState = 'empty' | 'funding' | 'playing' | 'returning' | 'unsure';

/** A transfer that timed out can still complete within this time. */
const LATE_MS = 65_000;
const FIRST_LOOK_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

const awaitConnection = async () => {
  while ((await checkConnectivity()) === 'none') await wait(1000);
};

let renewal: ReturnType<typeof setTimeout> | undefined;
/** Renews the balance once for several wallets that return together. */
const renewBalanceSoon = (isWanted: () => boolean) => {
  // The transfers of a session that has ended mustn't cancel the renewal for the next one.
  if (!isWanted()) return;
  clearTimeout(renewal);
  renewal = setTimeout(() => isWanted() && renewBalance(), 200);
};

/** One member's wallet with one provider during one session. Its transfers run one after the other. */
export class GameWallet {
  readonly state;
  readonly #calls: WalletCalls;
  /** The lock that every tab with an open game of the provider shares. */
  readonly #lock: string;
  /** Kept on the device while the wallet isn't known to be empty. */
  readonly mark;
  #lastTurn: Promise<unknown> = Promise.resolve();
  #rest: Promise<void> | undefined;
  /** Until when a transfer that timed out can still complete, in `performance.now()` time. */
  #lateUntil = 0;
  #isWatched = false;
  #isReported = false;
  #isSettling = false;

  constructor(
    provider: ProviderName,
    readonly sid: string | undefined,
  ) {
    this.#calls = providerCalls[provider].wallet;
    this.#lock = `game ${provider} ${sid}`;
    this.mark = `gameMoney.${provider}` as const;
    const isMarked = RuntimeData.get(this.mark) === true;
    // The client may have restarted during a transfer.
    if (isMarked) this.#lateUntil = performance.now() + LATE_MS;
    this.state = createObservable<WalletState>(isMarked ? 'unsure' : 'empty');
  }

  /**
   * Waits until `collect` has brought back the money of other games, then moves it into the game that opens. Returns a
   * function for the end of the game: it brings the money back once, under the same session.
   */
  enter(collect: () => Promise<unknown>): () => void {
    let isOpen = true;
    const entered = this.#inTurn(async () => {
      const release = await shareLock(this.#lock);
      if (isOpen) await collect();
      if (isOpen && this.#isCurrent()) await this.#moveIn().catch(this.#log);
      return release;
    });
    return () => {
      if (!isOpen) return;
      isOpen = false;
      this.#inTurn(async () => {
        const release = await entered;
        // Another tab that logs out ends the session as soon as it finds no lock.
        const finish = await shareLock(`end of ${this.#lock}`);
        try {
          await release();
          // Waiting for the connection here would hold up later transfers.
          if ((await checkConnectivity()) === 'none') this.#become('unsure');
          else await this.#bringBack();
        } finally {
          await finish();
        }
      });
    };
  }

  /** Tries again to bring back money that should have come back already. */
  collect = () =>
    this.#inTurn(async () => {
      if (this.state.get() === 'unsure') await this.#bringBack();
    });

  /** Brings back, once for each session, what an earlier run or another device has left there. */
  returnRest() {
    this.#rest ??= this.#inTurn(async () => {
      // Providers without an account to prepare wait, to leave the first second of a start to other requests.
      const { prepare = () => wait(1000) } = this.#calls;
      if (this.#isCurrent()) await prepare().catch(this.#log);
      if (this.state.get() === 'playing') return;
      // After the end of the session the call would be refused.
      if (this.#isCurrent() || this.#isSettling) await this.#bringBack();
    });
  }

  /** Brings back what another tab has put there, as soon as no tab has a game of the provider open. */
  returnMarked() {
    this.#inTurn(async () => {
      if (this.state.get() !== 'empty' || !RuntimeData.get(this.mark)) return;
      this.#lateUntil = performance.now() + LATE_MS;
      this.#become('unsure');
    });
    this.collect();
  }

  /** Brings the money back even if a page of the provider is still open. */
  endHostGame = () => this.#inTurn(() => this.#moveOut());

  /** Moves all money at once, even if a game is open. Fails as the call does, and leaves reporting to the caller. */
  move = (way: 'moveIn' | 'moveOut') =>
    this.#inTurn(async () => {
      if (way === 'moveIn') {
        await this.#moveIn();
        // Otherwise the member's other tabs would bring it back.
        RuntimeData.remove(this.mark);
        return;
      }
      this.#isReported = true;
      await this.#moveOut();
    });

  /** Waits for the transfers that have been requested so far. */
  settle = () => this.#lastTurn;

  /**
   * Does the same after a logout, before the session ends on the server. A pending `returnRest` would otherwise leave
   * the money in the game, because the session is no longer the current one.
   */
  settleAfterLogout() {
    this.#isSettling = true;
    return this.settle();
  }

  #isCurrent = () => store.getState().authInfo?.sid === this.sid;

  #log = (error: unknown) => debugLog(`${this.mark}: ${error}`);

  /** Without turns, "out" could overtake "in" and leave the money behind. */
  #inTurn<T>(work: () => Promise<T>): Promise<T> {
    const turn = this.#lastTurn.then(work);
    this.#lastTurn = turn.catch(this.#log);
    return turn;
  }

  #become(state: WalletState) {
    this.state.set(state);
    if (state === 'funding') RuntimeData.set(this.mark, true, true);
    if (state === 'empty' || state === 'funding') this.#isReported = false;
    if (state === 'unsure') this.#watch();
  }

  async #moveIn() {
    const before = this.state.get();
    this.#become('funding');
    try {
      await this.#calls.moveIn?.(this.sid);
    } catch (error) {
      if (isRefusal(error)) this.#become(before);
      else {
        this.#lateUntil = performance.now() + LATE_MS;
        this.#finishMove('playing');
        const payer = store.getState().authInfo?.id;
        if (payer && this.#isCurrent()) awaitLateCharge(payer);
      }
      throw error;
    }
    this.#finishMove('playing');
  }

  async #moveOut() {
    const before = this.state.get();
    this.#become('returning');
    try {
      await this.#calls.moveOut(this.sid);
    } catch (error) {
      const balance = await this.#findBalance();
      const mayHoldMoney = balance ? balance.cent > 0 : before !== 'empty';
      // Without any answer, money from another device can still be there.
      const canAskLater = !balance && !isRefusal(error) && this.#calls.findBalance !== undefined;
      this.#finishMove(mayHoldMoney || canAskLater ? 'unsure' : this.#emptyOrLate());
      if (mayHoldMoney) this.#report();
      throw error;
    }
    this.#finishMove(this.#emptyOrLate());
  }

  #emptyOrLate = (): WalletState => (performance.now() < this.#lateUntil ? 'unsure' : 'empty');

  #finishMove(state: WalletState) {
    this.#become(state);
    // A refused transfer doesn't get here: the money of another tab may have caused the refusal.
    if (state === 'empty' && RuntimeData.get(this.mark)) RuntimeData.remove(this.mark);
    renewBalanceSoon(this.#isCurrent);
  }

  /** Returns undefined where the provider doesn't say, or the session has ended. */
  #findBalance = async () =>
    this.#isCurrent() ? this.#calls.findBalance?.().catch(() => undefined) : undefined;

  /** Moves the money out unless a tab has a game of the provider open: the last one to close returns it. */
  async #bringBack() {
    let isPlayed = true;
    await runUnlessShared(this.#lock, () => {
      isPlayed = false;
      return this.#moveOut();
    });
    // The other tab will return this money too, unless it crashes.
    if (isPlayed && this.state.get() !== 'empty') this.#become('unsure');
  }

  /** Informs the member once that money may have stayed in a game. */
  #report() {
    if (this.#isReported || !this.#isCurrent()) return;
    this.#isReported = true;
    eventBus.post(new GameMoneyLeftEvent());
  }

  /** Looks at the wallet until it is certainly empty, and brings back what it finds. */
  async #watch() {
    if (this.#isWatched) return;
    this.#isWatched = true;
    const isWanted = () => this.state.get() === 'unsure' && this.#isCurrent();
    for (let pause = FIRST_LOOK_MS; isWanted(); pause = Math.min(pause * 2, LONGEST_PAUSE_MS)) {
      await wait(pause);
      await awaitConnection();
      const balance = isWanted() ? await this.#findBalance() : undefined;
      if (balance && balance.cent > 0) await this.collect().catch(this.#log);
      // While another tab has a game of the provider open, the wallet can fill again.
      else if (balance && isWanted() && performance.now() >= this.#lateUntil)
        await runUnlessShared(this.#lock, async () => this.#finishMove('empty'));
    }
    this.#isWatched = false;
  }
}
