import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { submitOrders } from '../../../services/betting/submitOrders';
import type { Outcome } from '../../../services/payments/Outcome';
import { listenToState, store } from '../../../store/store';
import type { DialogHandle } from '../../../ui/dialog/openDialog';
import { showToast } from '../../../ui/dialog/showToast';
import { showFailure } from '../../../ui/payment/showFailure';
import { openNotice } from './openNotice';

interface NextExpectOptions {
  readonly okPressed: () => void;
  readonly canclePressed: () => void;
  readonly closePressed?: () => void;
}

const openFinalNotice = (body: string, okPressed?: () => void) =>
  openNotice({ body, canBeClosed: false, ...(okPressed && { okPressed }) });

let loginQuestion: DialogHandle | undefined;
listenToState(
  ({ isLogin }) => isLogin,
  () => loginQuestion?.close(),
);

/** Sells bets, for every page that offers them. */
export const AidSubmitOrder = {
  /** Buys the orders together and shows the outcome. A visitor is asked to log in instead. */
  async submitButtonClickHandler(
    orderList: readonly PrepareOrder[],
    okPressed?: () => void,
  ): Promise<Outcome> {
    if (!store.getState().isLogin) {
      AidSubmitOrder.showDialogGotoLogin();
      return { kind: 'loggedOut', mayBePlaced: false };
    }
    const outcome = await submitOrders(orderList);
    AidSubmitOrder.showOutcome(outcome, okPressed);
    return outcome;
  },

  /** Shows the outcome of a purchase. `okPressed` runs once the user has read that it is placed, or may be. */
  showOutcome(outcome: Outcome, okPressed?: () => void) {
    if (outcome.kind === 'placed') AidSubmitOrder.showDialogSubmitOrderSuccess(okPressed);
    else if (outcome.kind === 'unknown') openFinalNotice(outcome.message, okPressed);
    else if (outcome.kind === 'refused' && outcome.code === 'error_not_enough_balance')
      openNotice({ body: '抱歉，您的余额不足' });
    else showFailure(outcome, 'toast');
  },

  showDialogSubmitOrderSuccess: (okPressed?: () => void) =>
    openFinalNotice('投注成功，祝您中奖', okPressed),

  showDialogGotoLogin() {
    // A second tap can arrive before the question covers the button.
    loginQuestion?.close();
    loginQuestion = openNotice({
      body: '您还没有登录，是否立即前往登录？',
      cancleText: '取消',
      okText: '登录',
      okPressed: () => RouteHelper.pushWidget('Login'),
    });
  },

  /** For odds, or numbers of a zodiac sign, that have changed since the user chose them. */
  showNewOdds: () => showToast('所选号码的赔率或内容已更新，请核对后再投注', 'long'),

  /** For an order whose draw has closed before it was sold. */
  showDialogBetToNextExpect: (options: NextExpectOptions) =>
    openNotice({ body: '本期已截止，是否投注到下一期？', cancleText: '取消', ...options }),
};
