import { isInUse } from '../../device/tabLocks';
import { isMovingMoney } from '../../server/HttpUtil';
import { eventBus } from '../../store/eventBus';
import { MoneyMissingEvent } from '../../store/events/NoteEvents';
import { listenToState, store } from '../../store/store';
import { renewals } from '../account/balance';

/**
 * Detects double charges. If a connection dies before the answer, browsers resend the request by themselves. The client
 * can't prevent that, but the next balance reveals it.
 *
 * Call this before a payment, and the returned function right before the balance is renewed. `cost` is in thousandths. If
 * more is missing and no other money has moved, posts `MoneyMissingEvent`. The locks of the member's payments end with
 * `paymentLocks`.
 */
export const watchBalance = (paymentLocks: string) => {
  const { userBalance: before, authInfo } = store.getState();
  const renewalsBefore = renewals.get();
  if (!before || isMovingMoney.get()) return () => {};

  return (cost: number, hasMoved: boolean) => {
    const isOnlyPayment = async () =>
      renewals.get() === renewalsBefore + Number(hasMoved) &&
      !isMovingMoney.get() &&
      !(await isInUse(paymentLocks));
    const stop = listenToState(
      (state) => state.userBalance,
      async (balance) => {
        if (!balance) return;
        stop();
        const isSameLogin = store.getState().authInfo?.sid === authInfo?.sid;
        if (!isSameLogin || balance.cent >= before.cent - cost) return;
        if (await isOnlyPayment()) eventBus.post(new MoneyMissingEvent());
      },
    );
  };
};
