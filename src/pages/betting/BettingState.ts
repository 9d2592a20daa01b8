import { computePrepareOrder } from '../../domain/bets/computePrepareOrder';
import { PrepareOrder } from '../../domain/bets/PrepareOrder';
import { Selection } from '../../domain/bets/Selection';
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import type { PlayMode, SubPlayMode } from '../../domain/playmodes/PlayMode';
import { type CheckedMenuIndex, PlayModeMenu } from '../../domain/playmodes/PlayModeMenu';

/** The user's choices, by name. New odds don't change them. */
interface Choice {
  /** Whether the 两面 list is shown instead of the official one. */
  readonly showLianmian: boolean;
  /** The code of the sub play mode; undefined for the default one of the list. */
  readonly code?: string | undefined;
  /** The selection in that sub play mode; undefined for its default. */
  readonly selection?: Selection | undefined;
}

export interface ShownPlayMode {
  readonly sub: SubPlayMode;
  readonly checkedMenuIndex: CheckedMenuIndex;
  /** "定位胆", "任选二 直选复式" */
  readonly titleText: string;
  /** "定位胆-定位胆", "任选二-直选复式" */
  readonly bettingPlayMode: string;
}

/** The state of a betting page. Everything except the lottery, the play modes and the choice is derived. */
export interface BettingState {
  readonly lottery: LotteryInfo;
  readonly playModes: readonly PlayMode[];
  /** Whether the play modes have the server's odds. */
  readonly playModeBonusLoaded: boolean;
  readonly choice: Choice;
  /** Undefined if the server offers no play mode of the list. */
  readonly shown: ShownPlayMode | undefined;
  readonly selection: Selection;
  /** The selected bets at the present odds, still without stake and draw. */
  readonly prepareOrder: PrepareOrder;
}

const nothing: Selection = { bars: [], positions: [] };

const joinNames = (mode: string, sub: string) => (sub.includes(mode) ? sub : `${mode} ${sub}`);

const listPlayModes = (
  { lottery, playModes }: Pick<BettingState, 'lottery' | 'playModes'>,
  { showLianmian }: Choice,
) => {
  const lists = PlayModeMenu.resolvOfficialLianmian(playModes, lottery.id);
  return showLianmian ? lists.lianmianList : lists.officialList;
};

const findCode = (list: readonly PlayMode[], { modeIndex, subModeIndex }: CheckedMenuIndex) =>
  list[modeIndex]?.subPlayModelList[subModeIndex]?.code;

/** Finds the chosen sub play mode, or the default one if the server doesn't offer it. */
const findShown = (list: readonly PlayMode[], code: string | undefined) => {
  const all = list.flatMap((mode, modeIndex) =>
    mode.subPlayModelList.map((sub, subModeIndex) => ({
      sub,
      checkedMenuIndex: { modeIndex, subModeIndex },
      titleText: joinNames(mode.name, sub.name),
      bettingPlayMode: `${mode.name}-${sub.name}`,
    })),
  );
  const byDefault = findCode(list, PlayModeMenu.resolvCheckedMenuIndex(list));
  return all.find(({ sub }) => sub.code === code) ?? all.find(({ sub }) => sub.code === byDefault);
};

const derive = (
  facts: Pick<BettingState, 'lottery' | 'playModes' | 'playModeBonusLoaded'>,
  choice: Choice,
): BettingState => {
  const { lottery, playModes, playModeBonusLoaded } = facts;
  const shown = findShown(listPlayModes(facts, choice), choice.code);
  const base = { lottery, playModes, playModeBonusLoaded, choice, shown };
  if (!shown) return { ...base, selection: nothing, prepareOrder: PrepareOrder.create(lottery, 0) };
  const { sub, titleText, bettingPlayMode } = shown;
  const isChosen = sub.code === choice.code && choice.selection;
  const selection = isChosen || Selection.initial(sub);
  const order = computePrepareOrder(lottery, sub, selection);
  return {
    ...base,
    selection,
    prepareOrder: {
      ...PrepareOrder.lockExpectPlayModeCode(order, '', bettingPlayMode, sub.code),
      playModeTitle: titleText,
    },
  };
};

export const BettingState = {
  create: (lottery: LotteryInfo, playModes: readonly PlayMode[] = []): BettingState =>
    derive({ lottery, playModes, playModeBonusLoaded: false }, { showLianmian: false }),

  getPlayModeList: (state: BettingState): readonly PlayMode[] => listPlayModes(state, state.choice),

  select: (state: BettingState, selection: Selection): BettingState =>
    derive(state, { ...state.choice, code: state.shown?.sub.code, selection }),

  /** Shows a sub play mode with its default selection. */
  setCurrentPlayMode: (state: BettingState, index: CheckedMenuIndex): BettingState =>
    derive(state, {
      showLianmian: state.choice.showLianmian,
      code: findCode(BettingState.getPlayModeList(state), index),
    }),

  /** Returns to the default selection of the present sub play mode. */
  clear: (state: BettingState): BettingState =>
    derive(state, { ...state.choice, selection: undefined }),

  /** Each list starts with its default sub play mode. */
  setShowLianmian: (state: BettingState, showLianmian: boolean): BettingState =>
    derive(state, { showLianmian }),

  setPlayModes: (
    { lottery, choice }: BettingState,
    playModes: readonly PlayMode[],
    playModeBonusLoaded: boolean,
  ): BettingState => derive({ lottery, playModes, playModeBonusLoaded }, choice),
};
