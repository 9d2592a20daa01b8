import { computePrepareOrder } from '../../domain/bets/computePrepareOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { Selection } from '../../domain/bets/Selection';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import type { PlayMode, SubPlayMode } from '../../domain/playmodes/PlayMode';
import { type CheckedMenuIndex, PlayModeMenu } from '../../domain/playmodes/PlayModeMenu';

/** What a betting page offers, which sub play mode its panel shows, and what is ticked there. */
export interface BettingState {
  readonly lottery: LotteryInfo;
  readonly officialList: readonly PlayMode[];
  readonly lianmianList: readonly PlayMode[];
  /** The 两面 list is shown in place of the official one. */
  readonly showLianmian: boolean;
  readonly checkedMenuIndex: CheckedMenuIndex;
  /** The play modes carry the server's odds. */
  readonly playModeBonusLoaded: boolean;
  readonly selection: Selection;
  /** What the ticks come to, still without a stake. */
  readonly prepareOrder: PrepareOrder;
}

export interface ShownPlayMode {
  readonly sub: SubPlayMode;
  /** "定位胆", "任选二直选复式" */
  readonly titleText: string;
  /** "定位胆-定位胆", "任选二-直选复式" */
  readonly bettingPlayMode: string;
}

const nothing: Selection = { bars: [], positions: [] };

const joinNames = (mode: string, sub: string) => (sub.includes(mode) ? sub : mode + sub);

const findByCode = (list: readonly PlayMode[], code: string) =>
  list
    .flatMap(({ subPlayModelList }, modeIndex) =>
      subPlayModelList.map((sub, subModeIndex) => ({
        sub,
        checkedMenuIndex: { modeIndex, subModeIndex },
      })),
    )
    .find(({ sub }) => sub.code === code);

/** The same bars in rows that may have lost some or changed their order. */
const carryOver = (from: SubPlayMode, selection: Selection, to: SubPlayMode): Selection => {
  const ticked = Selection.filterCheckedBars(from, selection);
  return {
    ...selection,
    bars: to.selectRowList.map(({ rowBars }, rowIndex) =>
      rowBars.map((bar) => ticked[rowIndex]?.some(({ text }) => text === bar.text) ?? false),
    ),
  };
};

export const BettingState = {
  create: (lottery: LotteryInfo): BettingState => ({
    lottery,
    officialList: [],
    lianmianList: [],
    showLianmian: false,
    checkedMenuIndex: { modeIndex: 0, subModeIndex: 0 },
    playModeBonusLoaded: false,
    selection: nothing,
    prepareOrder: PrepareOrder.create(lottery, 0),
  }),

  getPlayModeList: (state: BettingState): readonly PlayMode[] =>
    state.showLianmian ? state.lianmianList : state.officialList,

  /** None where the server offers nothing of a list. */
  findShown(state: BettingState): ShownPlayMode | undefined {
    const { modeIndex, subModeIndex } = state.checkedMenuIndex;
    const mode = BettingState.getPlayModeList(state)[modeIndex];
    const sub = mode?.subPlayModelList[subModeIndex];
    if (!mode || !sub) return undefined;
    return {
      sub,
      titleText: joinNames(mode.name, sub.name),
      bettingPlayMode: `${mode.name}-${sub.name}`,
    };
  },

  select(state: BettingState, selection: Selection): BettingState {
    const { lottery } = state;
    const sub = BettingState.findShown(state)?.sub;
    const prepareOrder = sub
      ? computePrepareOrder(lottery, sub, selection)
      : PrepareOrder.create(lottery, 0);
    return { ...state, selection, prepareOrder };
  },

  /** Shows a sub play mode, or the present one again, with nothing ticked but its defaults. */
  setCurrentPlayMode(state: BettingState, checkedMenuIndex = state.checkedMenuIndex): BettingState {
    const next = { ...state, checkedMenuIndex };
    const sub = BettingState.findShown(next)?.sub;
    return BettingState.select(next, sub ? Selection.initial(sub) : nothing);
  },

  /** Each list begins with its own default. */
  setShowLianmian(state: BettingState, showLianmian: boolean): BettingState {
    const next = { ...state, showLianmian };
    const list = BettingState.getPlayModeList(next);
    return BettingState.setCurrentPlayMode(next, PlayModeMenu.resolvCheckedMenuIndex(list));
  },

  /** Takes over play modes and shows the default one, unless something is ticked or priced already: that stays. */
  setPlayModes(
    state: BettingState,
    playModes: readonly PlayMode[],
    playModeBonusLoaded: boolean,
  ): BettingState {
    const lists = PlayModeMenu.resolvOfficialLianmian(playModes, state.lottery.id);
    const next = { ...state, ...lists, playModeBonusLoaded };
    const isInUse = state.playModeBonusLoaded || Selection.hasBar(state.selection);
    const before = isInUse && BettingState.findShown(state);
    const place = before && findByCode(BettingState.getPlayModeList(next), before.sub.code);
    if (!place) return BettingState.setShowLianmian(next, false);
    const { sub, checkedMenuIndex } = place;
    return BettingState.select(
      { ...next, checkedMenuIndex },
      carryOver(before.sub, state.selection, sub),
    );
  },
};
