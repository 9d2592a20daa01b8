/** The outcome of a payment, such as a bet, a transfer or a claim. */
export type Outcome<T = unknown> =
  /** The message is the server's, or says what succeeded. */
  | { readonly kind: 'placed'; readonly value: T; readonly message: string }
  /** The server has certainly not done it. */
  | { readonly kind: 'refused'; readonly code: string; readonly message: string }
  /** It may have been done, or only in part, and must not be offered again. */
  | { readonly kind: 'unknown'; readonly message: string }
  /** Not sent, since another payment of its kind is still pending. */
  | { readonly kind: 'busy' }
  /** The payer isn't logged in, and is told the outcome of a sent payment after the next login. */
  | { readonly kind: 'loggedOut'; readonly mayBePlaced: boolean };

/** Whether money may have moved. */
export const mayBePlaced = (outcome: Outcome): boolean =>
  outcome.kind === 'placed' ||
  outcome.kind === 'unknown' ||
  (outcome.kind === 'loggedOut' && outcome.mayBePlaced);

export const busyText = '正在提交，请稍候';
