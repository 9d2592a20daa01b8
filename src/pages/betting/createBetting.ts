import { debugLog } from '../../device/debugLog';
import type { BarPlace } from '../../domain/bets/drawBars';
import { findBuyRefusal, findSelectRefusal } from '../../domain/bets/findBetRefusal';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { type QuickTool, quickSelect } from '../../domain/bets/quickSelect';
import { Selection } from '../../domain/bets/Selection';
import { selectOneBetByRandom } from '../../domain/bets/selectOneBetByRandom';
import { tapBar } from '../../domain/bets/tapBar';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { mergeOdds } from '../../domain/playmodes/mergeOdds';
import type { PlayMode, SubPlayMode } from '../../domain/playmodes/PlayMode';
import { loadCatalogue } from '../../domain/playmodes/PlayModeData';
import type { CheckedMenuIndex } from '../../domain/playmodes/PlayModeMenu';
import { LotteryBuyApi } from '../../server/apis/LotteryBuyApi';
import { readSaleState } from '../../services/betting/readSaleState';
import { isSubmitting } from '../../services/betting/submitOrders';
import { createObservable } from '../../store/observable';
import { PrepareOrderListAction } from '../../store/slices/prepareOrderList';
import { store } from '../../store/store';
import { showToast } from '../../ui/dialog/showToast';
import { BettingState } from './BettingState';
import { AidSubmitOrder } from './shared/AidSubmitOrder';

export type Betting = ReturnType<typeof createBetting>;

/** What can lie over the numbers, one at a time: the menus of the title bar, or the table of recent draws. */
type Overlay = 'playModes' | 'help' | 'lotteries' | 'recentDraws';

/** What was ticked by somebody who had to log in first, which leads away from the page and over the home page. */
let ticksBeforeLogin: { readonly get: () => BettingState } | undefined;

/** The work of one betting page, whether it is on screen or lies under the cart. */
export const createBetting = (lottery: LotteryInfo) => {
  const state = createObservable(BettingState.create(lottery));
  const hasLoadFailed = createObservable(false);
  const overlay = createObservable<Overlay | undefined>(undefined);
  let isLoading = false;

  /** Who uses the numbers or the bar below them wants to see them. */
  const uncoverNumbers = () => {
    const open = overlay.get();
    if (open === 'help' || open === 'recentDraws') overlay.set(undefined);
  };

  const setPlayModes = (playModes: readonly PlayMode[], hasOdds: boolean) =>
    state.set(BettingState.setPlayModes(state.get(), playModes, hasOdds));

  /** Whoever comes back to the lottery after the login finds the same numbers, for which new odds are on their way. */
  const restoreTicks = () => {
    const before = ticksBeforeLogin?.get();
    ticksBeforeLogin = undefined;
    if (before?.lottery.id === lottery.id && store.getState().isLogin)
      state.set({ ...before, playModeBonusLoaded: false });
  };

  const loadPlayModes = async () => {
    if (isLoading || state.get().playModeBonusLoaded) return;
    isLoading = true;
    restoreTicks();
    hasLoadFailed.set(false);
    const question = LotteryBuyApi.getPlayModeBonus(lottery.id).catch(() => undefined);
    try {
      const catalogue = await loadCatalogue(lottery.id);
      // To be looked through until the odds are there.
      if (!BettingState.findShown(state.get())) setPlayModes(catalogue, false);
      const odds = await question;
      if (odds) setPlayModes(mergeOdds(catalogue, odds), true);
    } catch {
      hasLoadFailed.set(true);
    }
    isLoading = false;
  };

  /** What the user has ticked, with all that is shown of it. */
  const describeTicks = () => {
    const { selection, prepareOrder } = state.get();
    const shown = BettingState.findShown(state.get());
    if (!shown || !Selection.hasBar(selection)) return undefined;
    return JSON.stringify([
      Selection.filterCheckedBars(shown.sub, selection),
      prepareOrder.bonusList,
    ]);
  };

  /** Odds change, and with the lunar year the numbers of the zodiac signs. What is ticked stays, by its name. */
  const renewOdds = async () => {
    if (isLoading || !state.get().playModeBonusLoaded) return;
    isLoading = true;
    try {
      const odds = await LotteryBuyApi.getPlayModeBonus(lottery.id);
      const catalogue = await loadCatalogue(lottery.id);
      const before = describeTicks();
      setPlayModes(mergeOdds(catalogue, odds), true);
      if (before !== undefined && describeTicks() !== before)
        showToast('所选号码的赔率或内容已更新，请核对后再投注', 'long');
    } catch {
      debugLog('the odds could not be renewed');
    }
    isLoading = false;
  };

  /** Without odds nothing can be bet, so a refusal has them asked for again if they are missing. */
  const tellRefusal = (refusal: string) => {
    showToast(refusal);
    loadPlayModes();
  };

  const readSale = () => readSaleState(lottery.id, state.get().playModeBonusLoaded);

  const changeSelection = (change: (sub: SubPlayMode, selection: Selection) => Selection) => {
    const present = state.get();
    const shown = BettingState.findShown(present);
    if (!shown) return;
    state.set(BettingState.select(present, change(shown.sub, present.selection)));
  };

  /** What the user ticks stays ticked, also when it can't be bet on now. */
  const select = (change: (sub: SubPlayMode, selection: Selection) => Selection) => {
    uncoverNumbers();
    changeSelection(change);
    const refusal = findSelectRefusal(readSale());
    if (refusal) tellRefusal(refusal);
  };

  const pickAtRandom = () =>
    changeSelection((sub, selection) => selectOneBetByRandom(lottery, sub, selection, Math.random));

  const clear = () => state.set(BettingState.setCurrentPlayMode(state.get()));

  /** The order as it is sold, which nothing on the page changes any more. */
  const lock = (order: PrepareOrder): PrepareOrder => {
    const shown = BettingState.findShown(state.get());
    return PrepareOrder.clone(
      PrepareOrder.lockExpectPlayModeCode(
        order,
        order.expect,
        shown?.bettingPlayMode ?? '',
        shown?.sub.code ?? '',
      ),
    );
  };

  const addToCart = (order: PrepareOrder) => {
    store.dispatch(PrepareOrderListAction({ type: 'add', data: lock(order) }));
    clear();
  };

  return {
    lottery,
    state,
    hasLoadFailed,
    overlay,
    uncoverNumbers,
    loadPlayModes,
    renewOdds,

    tapBar: (place: BarPlace) =>
      select((sub, selection) => {
        const tap = tapBar(lottery, sub, selection, place);
        if (tap.refusal) showToast(tap.refusal);
        return tap.selection;
      }),

    quickSelect: (rowIndex: number, tool: QuickTool) =>
      select((sub, selection) => quickSelect(sub, selection, rowIndex, tool)),

    togglePosition: (index: number) =>
      select((_, selection) =>
        Selection.setPosition(selection, index, !selection.positions[index]),
      ),

    /** One button: it clears what is ticked, or picks a bet where nothing is. */
    pickOrClear() {
      uncoverNumbers();
      if (Selection.hasBar(state.get().selection)) clear();
      else pickAtRandom();
    },

    setCurrentPlayMode: (index: CheckedMenuIndex) =>
      state.set(BettingState.setCurrentPlayMode(state.get(), index)),

    toggleLianmian: () =>
      state.set(BettingState.setShowLianmian(state.get(), !state.get().showLianmian)),

    /** The order to confirm, for the current draw. The user is told when there is none now. */
    openOrder(): PrepareOrder | undefined {
      // These very numbers may be on their way, from a confirmation that was closed meanwhile.
      if (isSubmitting.get()) {
        showToast('正在提交，请稍候', 'long');
        return undefined;
      }
      const { prepareOrder } = state.get();
      const refusal = findBuyRefusal(readSale(), prepareOrder.totalCount);
      if (refusal) {
        tellRefusal(refusal);
        return undefined;
      }
      if (!PrepareOrder.canWin(prepareOrder)) {
        showToast('赔率更新中，请稍后再试');
        renewOdds();
        return undefined;
      }
      const current = store.getState().currentPreviousExpectDataMap[lottery.id]?.currentResultPlan;
      return {
        ...prepareOrder,
        expect: current?.expect ?? '',
        shortExpect: current?.shortExpect ?? '',
        bettingPlayMode: BettingState.findShown(state.get())?.titleText ?? '',
      };
    },

    /** Gives whether the bets are placed, as far as that is known. Numbers that were ticked meanwhile stay. */
    async buy(order: PrepareOrder): Promise<boolean | undefined> {
      const { selection } = state.get();
      const isPlaced = await AidSubmitOrder.submitButtonClickHandler([lock(order)]);
      if (isPlaced && state.get().selection === selection) clear();
      // The server refuses odds that have changed.
      if (isPlaced === false) renewOdds();
      if (!store.getState().isLogin) ticksBeforeLogin = state;
      return isPlaced;
    },

    addToCart,

    /** A machine pick at 2 元 for the current draw, straight into the cart, whatever was ticked before. */
    addRandomBet() {
      clear();
      pickAtRandom();
      const { prepareOrder } = state.get();
      if (prepareOrder.totalCount === 0 || !PrepareOrder.canWin(prepareOrder)) {
        showToast('请根据玩法选择号码');
        return;
      }
      const expect = readSale().currentExpect ?? '';
      addToCart({ ...PrepareOrder.setUnitMoney(prepareOrder, 2, 0), expect });
    },
  };
};
