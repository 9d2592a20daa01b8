import { debugLog } from '../../device/debugLog';
import { serverNow, setServerClock } from '../../device/serverClock';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import type { LotteryResult } from '../../domain/lottery/LotteryResult';
import type { LotteryResultPlan } from '../../domain/lottery/LotteryResultPlan';
import { DateUtil } from '../../domain/time/DateUtil';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { createObservable } from '../../store/observable';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../store/slices/currentPreviousExpectDataMap';
import { listenToState, store } from '../../store/store';
import { limitTime } from '../startUp/timeLimit';

export interface LeftTime {
  /** Time left in the present phase of the draw: "00:01:37". */
  readonly leftTimeString: string;
  /** The draw and what comes next for it: "距20270101404期截止". */
  readonly currentExpectString: string;
  readonly previousExpect: string;
}

type Draws = CurrentPreviousExpectData | undefined;

/** The tick that asks can come a little early; without this grace it would leave every other one out. */
const EARLY = 100;

/** A question that hangs longer is given up, and its late answer counts for nothing. */
const TIME_LIMIT = 10_000;

/** Lotteries that are asked for a missing result every second. */
const quickLotteries = [1059, 1060, 1061, 1062, 1070, 1071, 1072, 1073, 1080, 1081, 1090];

/** From when on each question may be asked again, on the clock that nobody sets. */
const nextTimes = new Map<string, number>();

/**
 * Asks at most once in so many seconds, however many screens wait for the answer, and never twice at a time: on a
 * dead connection the questions would pile up before a bet.
 */
const askEvery = async (seconds: number, question: string, ask: () => Promise<unknown>) => {
  const now = performance.now();
  if (now < (nextTimes.get(question) ?? 0)) return;
  nextTimes.set(question, Number.POSITIVE_INFINITY);
  try {
    await ask();
  } catch {
    debugLog(`${question} could not be loaded`);
  } finally {
    nextTimes.set(question, now + seconds * 1000 - EARLY);
  }
};

const getDraws = (lotteryId: number): Draws =>
  store.getState().currentPreviousExpectDataMap[lotteryId];

const storeDraws = (lotteryId: number, data: CurrentPreviousExpectData) =>
  store.dispatch(RefreshCurrentPreviousExpectDataMapAction({ lotteryId, data }));

const isNeedRefresh = (data: Draws): boolean => {
  if (!data?.currentResultPlan || !data.previousResultPlan) return true;
  const officialTime = CurrentPreviousExpectData.getOfficialServerTimeMilliSeconds(
    data,
    serverNow(),
  );
  return data.currentResultPlan.opentime <= officialTime;
};

/** The lotteries whose present draw is unknown since the last question for it failed. */
const failedDraws = createObservable<ReadonlySet<number>>(new Set());

const noteFailure = (lotteryId: number, hasFailed: boolean) => {
  const present = failedDraws.get();
  if (present.has(lotteryId) === hasFailed) return;
  const others = [...present].filter((id) => id !== lotteryId);
  failedDraws.set(new Set(hasFailed ? [...others, lotteryId] : others));
};

/** The questions for draws that are under way, by lottery. */
const underWay = new Map<number, Promise<CurrentPreviousExpectData>>();

const askDraws = async (lotteryId: number): Promise<CurrentPreviousExpectData> => {
  const data = await limitTime(LotteryResultApi.getCurrentPreviousExpect(lotteryId), TIME_LIMIT);
  if (data.localTimeDifference !== undefined) setServerClock(Date.now() + data.localTimeDifference);
  storeDraws(lotteryId, data);
  // An answer without a draw leaves it as unknown as no answer does.
  noteFailure(lotteryId, !data.currentResultPlan);
  return data;
};

const startQuestion = async (lotteryId: number) => {
  try {
    return await askDraws(lotteryId);
  } catch (error) {
    noteFailure(lotteryId, isNeedRefresh(getDraws(lotteryId)));
    throw error;
  } finally {
    underWay.delete(lotteryId);
  }
};

const loadDraws = (lotteryId: number): Promise<CurrentPreviousExpectData> => {
  const question = underWay.get(lotteryId) ?? startQuestion(lotteryId);
  underWay.set(lotteryId, question);
  return question;
};

/** The store may hold a later draw by now: a result goes to the draw that it was asked for, or nowhere. */
const storeResult = (lotteryId: number, expect: string | undefined, result: LotteryResult) => {
  const { myServerTime, ...drawn } = result;
  if (myServerTime !== undefined) setServerClock(myServerTime);
  const draws = getDraws(lotteryId);
  const previous = draws?.previousResultPlan;
  if (!drawn.opencode || !previous || previous.expect !== expect || previous.listOpenCodeSplit)
    return;
  storeDraws(lotteryId, { ...draws, previousResultPlan: { ...previous, ...drawn } });
};

const refreshCurrentPreviousExpectData = (lotteryId: number) => {
  if (isNeedRefresh(getDraws(lotteryId)))
    askEvery(3, `draws of ${lotteryId}`, () => loadDraws(lotteryId));
};

const getOpencode = (lotteryId: number) => {
  const previous = getDraws(lotteryId)?.previousResultPlan;
  if (!previous || previous.listOpenCodeSplit) return;
  const { expect, lotteryCode } = previous;
  const seconds = quickLotteries.includes(lotteryId) ? 1 : 5;
  askEvery(seconds, `result of ${lotteryId}`, async () => {
    const question = LotteryResultApi.getLotteryResultByExpect({ lotteryId, expect, lotteryCode });
    storeResult(lotteryId, expect, await limitTime(question, TIME_LIMIT));
  });
};

const findPhase = (
  { betStartTime, betStopTime, opentime }: LotteryResultPlan,
  officialTime: number,
) =>
  [
    { name: '开盘', timeLeft: betStartTime - officialTime },
    { name: '截止', timeLeft: betStopTime - officialTime },
    { name: '封盘', timeLeft: opentime - officialTime },
  ].find(({ timeLeft }) => timeLeft > 0);

/** The draws of a lottery: their count-down, and how they are kept fresh in the store. */
export const LotteryUtil = {
  /**
   * What a count-down reads at `localTime`, the store's. Drawing it asks the server for nothing: a component that
   * shows a lottery follows its draws besides.
   */
  buildLeftTimeString(data: Draws, localTime: number, isShortExpect = false): LeftTime {
    const current = data?.currentResultPlan;
    const phase =
      current &&
      findPhase(
        current,
        CurrentPreviousExpectData.getOfficialServerTimeMilliSeconds(data, serverNow(localTime)),
      );
    const expect = (isShortExpect ? current?.shortExpect : current?.expect) ?? '';
    return {
      leftTimeString: DateUtil.getLeftSecondString(phase?.timeLeft ?? 0),
      currentExpectString: phase ? `距${expect}期${phase.name}` : '数据加载中...',
      previousExpect: data?.previousResultPlan?.expect ?? '',
    };
  },

  /**
   * Asks for the draws now, stores them and gives them, or fails. Whoever asks while a question is under way gets the
   * answer to that one.
   */
  loadDraws,

  failedDraws,

  /** Asks again after a failure, at once. */
  async retryDraws(lotteryId: number) {
    noteFailure(lotteryId, false);
    await loadDraws(lotteryId).catch(() => debugLog(`draws of ${lotteryId} could not be loaded`));
  },

  /**
   * Asks for the new draws of each lottery when their time has come and for its last result until it is there, until
   * the end is called.
   */
  followDraws(lotteryIds: readonly number[]): () => void {
    const refresh = () => {
      for (const lotteryId of lotteryIds) {
        getOpencode(lotteryId);
        refreshCurrentPreviousExpectData(lotteryId);
      }
    };
    refresh();
    return listenToState((state) => state.localTime, refresh);
  },
};
