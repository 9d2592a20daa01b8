import type { SharedLoad } from '../../store/shareLoad';
import { store } from '../../store/store';
import type { Outcome } from '../payments/Outcome';
import { mayBePlaced } from '../payments/Outcome';
import { pay } from '../payments/pay';

interface Claim<T> {
  /** Only one claim of a kind is made at a time. */
  readonly kind: string;
  /** Makes the call. Returns the server's message. */
  readonly send: () => Promise<string>;
  /** The figures that show what can be claimed. */
  readonly figures: SharedLoad<T>;
  /** Returns the figures as they are after the claim. */
  readonly markClaimed?: (present: T) => T;
}

const getMember = () => store.getState().authInfo?.id;

/**
 * Claims a gift. The figures show it as claimed at once, even if they reload meanwhile. Restores them if the server
 * refuses.
 */
export const claimGift = async <T extends object>({
  kind,
  send,
  figures,
  markClaimed = (present) => present,
}: Claim<T>): Promise<Outcome<string>> => {
  const member = getMember();
  let known: T | undefined;
  let shown: T | undefined;
  const showAsClaimed = () => {
    const { value } = figures.state.get();
    if (value === undefined || value === shown || getMember() !== member) return;
    known = value;
    shown = markClaimed(value);
    figures.set(shown);
  };
  showAsClaimed();
  const stop = figures.state.subscribe(showAsClaimed);
  const readMessage = (notice: string) => notice || '操作成功';
  const outcome = await pay({ kind, name: '领取', readMessage, send, onLate: figures.reload });
  stop();
  if (outcome.kind === 'placed') {
    // The pending answer may be older than the claim.
    if (figures.state.get().isLoading) figures.reload();
    return outcome;
  }
  const isUnchanged = shown !== undefined && figures.state.get().value === shown;
  if (isUnchanged && known && !mayBePlaced(outcome)) figures.set(known);
  if (outcome.kind !== 'busy') figures.reload();
  return outcome;
};
