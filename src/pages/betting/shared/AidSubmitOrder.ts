import type { PrepareOrder } from '../../../domain/bets/PrepareOrder';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { submitOrders } from '../../../services/betting/submitOrders';
import { showToast } from '../../../ui/dialog/showToast';
import { openNotice } from './openNotice';

interface NextExpectOptions {
  readonly okPressed: () => void;
  readonly canclePressed: () => void;
  readonly closePressed: () => void;
}

/** How orders are sold, for every page that sells them. */
export const AidSubmitOrder = {
  /**
   * Submits the orders and tells the user why they aren't placed, if they aren't. Gives whether they are, or undefined
   * when that isn't known; telling of the success is left to the page, which first clears what it sold.
   */
  async submitButtonClickHandler(orderList: readonly PrepareOrder[]): Promise<boolean | undefined> {
    const result = await submitOrders(orderList);
    if (result.kind === 'loggedOut') AidSubmitOrder.showDialogGotoLogin();
    if (result.kind === 'lowBalance') AidSubmitOrder.showLowBalance();
    if (result.kind === 'refused') showToast(result.message, 'long');
    if (result.kind === 'unknown')
      openNotice({
        body: '网络异常，暂时无法确认是否投注成功。请先核对余额和投注记录，以免重复投注。',
        canBeClosed: false,
      });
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
