import { debugLog } from '../../device/debugLog';
import { serverNow, setServerClock } from '../../device/serverClock';
import { limitTime } from '../../device/timing';
import { CurrentPreviousExpectData } from '../../domain/lottery/CurrentPreviousExpectData';
import type { LotteryResult } from '../../domain/lottery/LotteryResult';
import type { LotteryResultPlan } from '../../domain/lottery/LotteryResultPlan';
import { DateUtil } from '../../domain/time/DateUtil';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { createObservable } from '../../store/observable';
import { RefreshCurrentPreviousExpectDataMapAction } from '../../store/slices/currentPreviousExpectDataMap';
import { listenToState, store } from '../../store/store';

export interface LeftTime {
  /** Time left until the next event of the draw: "00:01:37". */
  readonly leftTimeString: string;
  /** The draw and its next event: "距20270101404期截止". */
  readonly currentExpectString: string;
}

type Draws = CurrentPreviousExpectData | undefined;

/** Milliseconds by which a tick can be early. Without this tolerance, every other tick would be skipped. */
const EARLY = 100;

/** Milliseconds until a request is given up. Its late answer is ignored. */
const TIME_LIMIT = 10_000;

/** Lotteries whose missing results are requested every second. */
const quickLotteries = [1059, 1060, 1061, 1062, 1070, 1071, 1072, 1073, 1080, 1081, 1090];

/** Earliest next request by name, in `performance.now()` time. */
const nextTimes = new Map<string, number>();

/**
 * Sends a request at most once in `seconds`, for all callers together. Sends none while the last one is pending: on a
 * dead connection, requests would pile up and delay a bet.
 */
const requestEvery = async (seconds: number, name: string, request: () => Promise<unknown>) => {
  const now = performance.now();
  if (now < (nextTimes.get(name) ?? 0)) return;
  nextTimes.set(name, Number.POSITIVE_INFINITY);
  try {
    await request();
  } catch {
    debugLog(`${name} could not be loaded`);
  } finally {
    nextTimes.set(name, now + seconds * 1000 - EARLY);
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

/** The lotteries whose draws are unknown because the last request failed. */
const failedDraws = createObservable<ReadonlySet<number>>(new Set());

const noteFailure = (lotteryId: number, hasFailed: boolean) => {
  const present = failedDraws.get();
  if (present.has(lotteryId) === hasFailed) return;
  const others = [...present].filter((id) => id !== lotteryId);
  failedDraws.set(new Set(hasFailed ? [...others, lotteryId] : others));
};

/** The pending requests for draws, by lottery. */
const pendingLoads = new Map<number, Promise<CurrentPreviousExpectData>>();

const requestDraws = async (lotteryId: number): Promise<CurrentPreviousExpectData> => {
  const start = Date.now();
  const data = await limitTime(LotteryResultApi.getCurrentPreviousExpect(lotteryId), TIME_LIMIT);
  if (data.localTimeDifference !== undefined)
    setServerClock(Date.now() + data.localTimeDifference, Date.now() - start);
  storeDraws(lotteryId, data);
  // Treats an answer without a current draw as a failure.
  noteFailure(lotteryId, !data.currentResultPlan);
  return data;
};

const startLoad = async (lotteryId: number) => {
  try {
    return await requestDraws(lotteryId);
  } catch (error) {
    noteFailure(lotteryId, isNeedRefresh(getDraws(lotteryId)));
    throw error;
  } finally {
    pendingLoads.delete(lotteryId);
  }
};

const loadDraws = (lotteryId: number): Promise<CurrentPreviousExpectData> => {
  const request = pendingLoads.get(lotteryId) ?? startLoad(lotteryId);
  pendingLoads.set(lotteryId, request);
  return request;
};

/** Stores a result only if its draw is still the previous one in the store. */
const storeResult = (
  lotteryId: number,
  expect: string | undefined,
  drawn: Omit<LotteryResult, 'myServerTime'>,
) => {
  const draws = getDraws(lotteryId);
  const previous = draws?.previousResultPlan;
  if (!drawn.opencode || !previous || previous.expect !== expect || previous.listOpenCodeSplit)
    return;
  storeDraws(lotteryId, { ...draws, previousResultPlan: { ...previous, ...drawn } });
};

const refreshCurrentPreviousExpectData = (lotteryId: number) => {
  if (isNeedRefresh(getDraws(lotteryId)))
    requestEvery(3, `draws of ${lotteryId}`, () => loadDraws(lotteryId));
};

const getOpencode = (lotteryId: number) => {
  const previous = getDraws(lotteryId)?.previousResultPlan;
  if (!previous || previous.listOpenCodeSplit) return;
  const { expect, lotteryCode } = previous;
  const seconds = quickLotteries.includes(lotteryId) ? 1 : 5;
  requestEvery(seconds, `result of ${lotteryId}`, async () => {
    const start = Date.now();
    const request = LotteryResultApi.getLotteryResultByExpect({ lotteryId, expect, lotteryCode });
    const { myServerTime, ...drawn } = await limitTime(request, TIME_LIMIT);
    if (myServerTime !== undefined) setServerClock(myServerTime, Date.now() - start);
    storeResult(lotteryId, expect, drawn);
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

/** The draws of each lottery, kept up to date in the store, and their count-down. */
export const LotteryUtil = {
  /**
   * Returns the texts of a count-down at `localTime`. Requests nothing: components that show a lottery also call
   * `followDraws`.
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
    };
  },

  /** Requests the draws, stores and returns them. Throws if the request fails. Joins a pending request. */
  loadDraws,

  failedDraws,

  /** Repeats a failed request at once. */
  async retryDraws(lotteryId: number) {
    noteFailure(lotteryId, false);
    await loadDraws(lotteryId).catch(() => debugLog(`draws of ${lotteryId} could not be loaded`));
  },

  /** Requests new draws when they are due, and missing results until they arrive. Returns a function that ends this. */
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
