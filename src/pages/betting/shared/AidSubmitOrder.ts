import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { type SubmitResult, submitOrders } from '../../../services/betting/submitOrders';
import { store } from '../../../store/store';
import { showToast } from '../../../ui/dialog/showToast';
import { openNotice } from './openNotice';

interface NextExpectOptions {
  readonly okPressed: () => void;
  readonly canclePressed: () => void;
  readonly closePressed?: () => void;
}

const getMember = () => store.getState().authInfo?.id;

const tell = (result: SubmitResult, okPressed?: () => void) => {
  switch (result.kind) {
    case 'placed':
      return AidSubmitOrder.showDialogSubmitOrderSuccess(okPressed);
    case 'loggedOut':
      return AidSubmitOrder.showDialogGotoLogin();
    case 'lowBalance':
      return AidSubmitOrder.showLowBalance();
    case 'refused':
      return showToast(result.message, 'long');
    case 'unknown':
      return openNotice({
        body: '网络异常，暂时无法确认是否投注成功。请先核对余额和投注记录，以免重复投注。',
        canBeClosed: false,
        ...(okPressed && { okPressed }),
      });
  }
};

/** How bets are sold, for every page that sells them. */
export const AidSubmitOrder = {
  /** Buys the orders together and tells the user what has come of it, as `tellResult` does. */
  submitButtonClickHandler: (orderList: readonly PrepareOrder[], okPressed?: () => void) =>
    AidSubmitOrder.tellResult(submitOrders(orderList), okPressed),

  /**
   * Tells the user what has come of a purchase; `okPressed` follows the news that it is placed, or may be. Gives whether it
   * is, or undefined when that isn't known: what may be sold already isn't to be offered again.
   */
  async tellResult(
    purchase: Promise<SubmitResult>,
    okPressed?: () => void,
  ): Promise<boolean | undefined> {
    const buyer = getMember();
    const result = await purchase;
    // It is no news for another member who has logged in meanwhile.
    if (getMember() === buyer) tell(result, okPressed);
    return result.kind === 'unknown' ? undefined : result.kind === 'placed';
  },

  showDialogSubmitOrderSuccess: (okPressed?: () => void) =>
    openNotice({
      body: '投注成功，祝您中奖',
      canBeClosed: false,
      ...(okPressed && { okPressed }),
    }),

  showDialogGotoLogin: () =>
    openNotice({
      body: '您还没有登录，是否立即前往登录？',
      cancleText: '取消',
      okText: '登录',
      okPressed: () => RouteHelper.pushWidget('Login'),
    }),

  showLowBalance: () => openNotice({ body: '抱歉，您的余额不足' }),

  /** The draw of an order has closed before it was sold. */
  showDialogBetToNextExpect: (options: NextExpectOptions) =>
    openNotice({ body: '本期已截止，是否投注到下一期？', cancleText: '取消', ...options }),
};
