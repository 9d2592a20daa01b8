import { checkConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { runUnlessShared } from '../../device/tabLocks';
import type { AuthInfo } from '../../domain/account/AuthInfo';
import {
  errorMessage,
  isRefusal,
  isSessionEndError,
  networkErrorText,
  OapError,
  unknownOutcomeText,
} from '../../server/OapError';
import { createObservable } from '../../store/observable';
import { store } from '../../store/store';
import { reloadBalance, renewBalance } from '../account/balance';
import { type KeptOutcome, keptOutcomes } from './keptOutcomes';
import { mayBePlaced, type Outcome } from './Outcome';
import { watchBalance } from './watchBalance';

export interface Payment<T> {
  /** Only one payment of a kind is made at a time, in all tabs of the member. */
  readonly kind: string;
  /** Its name in messages: "转账". */
  readonly name: string;
  /** Returns the success message, which otherwise reads "转账成功". */
  readonly readMessage?: (answer: T) => string;
  /** Replaces that message for a payer who had logged out before the answer. */
  readonly messageAfterLogout?: string;
  readonly unknownText?: string;
  /** The highest possible cost in thousandths, if it is known. */
  readonly cost?: number | undefined;
  /** Makes the one call that moves the money. */
  readonly send: (sessionId: string | undefined) => Promise<T>;
  /** Runs as soon as money has moved, or may have, even if the payer has logged out. */
  readonly onMoved?: () => void;
}

/** For a payer whose login had ended before the payment reached the server. */
const endedLoginText = '登录已失效，操作未执行。';

type SentOutcome<T> = Exclude<Outcome<T>, { readonly kind: 'busy' }>;

/** The kinds of the payments that this tab is making. */
export const pendingPayments = createObservable<readonly string[]>([]);

const send = async <T>(
  { kind, name, readMessage, unknownText = unknownOutcomeText, ...payment }: Payment<T>,
  sessionId: string | undefined,
): Promise<SentOutcome<T>> => {
  try {
    if ((await checkConnectivity()) === 'none') throw new OapError('offline', networkErrorText);
    const value = await payment.send(sessionId);
    return { kind: 'placed', value, message: readMessage?.(value) || `${name}成功` };
  } catch (error) {
    debugLog(`payment ${kind}: ${error}`);
    if (!isRefusal(error)) return { kind: 'unknown', message: unknownText };
    if (isSessionEndError(error)) return { kind: 'loggedOut', mayBePlaced: false };
    return { kind: 'refused', code: error.code, message: errorMessage(error) };
  }
};

const isPresent = (payer: string) => {
  const { isLogin, authInfo } = store.getState();
  return isLogin && authInfo?.id === payer;
};

/** Long enough for the caller to show an outcome, and for the payer to notice it. */
const SHOWING_MS = 3000;

/**
 * Forgets an outcome once the payer could see it. Until then the client may be reloaded: phones do that to apps in the
 * background. The end of the login closes the caller's dialog.
 */
const forgetWhenSeen = (key: string, payer: string, outcome: KeptOutcome) => {
  const forget = () => {
    if (!isPresent(payer)) keptOutcomes.keepForLogin(key, outcome);
    else if (globalThis.document?.visibilityState !== 'hidden') keptOutcomes.remove(key);
    else document.addEventListener('visibilitychange', wait, { once: true });
  };
  const wait = () => setTimeout(forget, SHOWING_MS);
  wait();
};

/** Sends a payment. If the payer isn't logged in any more when the answer arrives, keeps the outcome for them. */
const settle = async <T>(
  payment: Payment<T>,
  { id: payer = '', sid }: AuthInfo,
): Promise<SentOutcome<T>> => {
  const { kind, name: title, unknownText = unknownOutcomeText } = payment;
  const key = keptOutcomes.nameKey(payer, kind);
  keptOutcomes.keepForTab(key, { title, message: unknownText });
  const outcome = await send(payment, sid);
  if (mayBePlaced(outcome)) payment.onMoved?.();
  if (outcome.kind === 'loggedOut') {
    if (store.getState().authInfo?.sid === sid) keptOutcomes.remove(key);
    else keptOutcomes.keepForLogin(key, { title, message: endedLoginText });
    return outcome;
  }
  if (isPresent(payer)) {
    const kept = { title, message: outcome.message };
    keptOutcomes.keepForTab(key, kept);
    forgetWhenSeen(key, payer, kept);
    return outcome;
  }
  const isPlaced = outcome.kind === 'placed';
  const message = (isPlaced && payment.messageAfterLogout) || outcome.message;
  keptOutcomes.keepForLogin(key, { title, message });
  return { kind: 'loggedOut', mayBePlaced: mayBePlaced(outcome) };
};

/**
 * Makes a payment and renews the balance in all tabs. All calls that move the member's money go through here, except
 * those of game wallets. The caller must show the outcome.
 */
export const pay = async <T>(payment: Payment<T>): Promise<Outcome<T>> => {
  const { isLogin, authInfo } = store.getState();
  if (!isLogin || !authInfo) return { kind: 'loggedOut', mayBePlaced: false };
  const { kind, cost } = payment;
  if (pendingPayments.get().includes(kind)) return { kind: 'busy' };

  pendingPayments.set([...pendingPayments.get(), kind]);
  const lockEnding = ` payment of ${authInfo.id}`;
  const checkBalance = watchBalance(lockEnding);
  // Stays busy if another tab holds the lock.
  let outcome = { kind: 'busy' } as Outcome<T>;
  try {
    await runUnlessShared(kind + lockEnding, async () => {
      outcome = await settle(payment, authInfo);
    });
  } finally {
    pendingPayments.set(pendingPayments.get().filter((other) => other !== kind));
  }
  if (outcome.kind === 'busy' || outcome.kind === 'loggedOut') return outcome;
  const hasMoved = mayBePlaced(outcome);
  if (cost !== undefined) checkBalance(hasMoved ? cost : 0, hasMoved);
  // After a refusal, the last balance may be out of date too: it didn't suffice, or the refused request was a repeat.
  (hasMoved ? renewBalance : reloadBalance)();
  return outcome;
};
