import type { Connectivity } from '../../device/connectivity';
import { SystemMaintenanceSettings } from '../../domain/settings/SystemMaintenanceSettings';
import { createObservable } from '../../store/observable';

/** The steps that must be done before the main screen shows. */
const marks = [
  '_initAppState',
  'getHostServer',
  '_initToken',
  '_initAuthInfo',
  '_getIndexSliders',
  '_getNoticeMarqueeText',
  '_getLotteryIndex',
  '_getBettingConfig',
  '_getChatConfig',
  '_getShowUserReportConfig',
  '_getSystemMaintenanceSettings',
  '_getVipTodayPlusGiftConfig',
  '_getRedPacketConfig',
  '_getAppIndexSettings',
  '_getThirdGameConfig',
  '_checkChessGameUpdateStatus',
] as const;

export type StartUpMark = (typeof marks)[number];

export interface StartUpState {
  readonly done: ReadonlySet<StartUpMark>;
  readonly connectivity: Connectivity;
  /** Discovery or an essential load has failed, so the retry button shows. */
  readonly hasFailed: boolean;
  readonly maintenance: SystemMaintenanceSettings;
  /** Progress of the download of the card engine's base package, if there is one. */
  readonly basePercent: number | undefined;
  /** Whether the main screen has opened. After that, no download may close its pages. */
  readonly hasOpened: boolean;
}

export const startUpState = createObservable<StartUpState>({
  done: new Set(),
  connectivity: 'wifi',
  hasFailed: false,
  maintenance: SystemMaintenanceSettings.initial,
  basePercent: undefined,
  hasOpened: false,
});

export const changeStartUp = (change: Partial<StartUpState>) =>
  startUpState.set({ ...startUpState.get(), ...change });

export const setMark = (mark: StartUpMark) =>
  changeStartUp({ done: new Set([...startUpState.get().done, mark]) });

export const removeMarks = (...marks: readonly StartUpMark[]) =>
  changeStartUp({
    done: new Set([...startUpState.get().done].filter((mark) => !marks.includes(mark))),
  });

export const isDone = (mark: StartUpMark) => startUpState.get().done.has(mark);

export type StartUpScreen =
  | { readonly name: 'maintenance' }
  | { readonly name: 'progress'; readonly fraction: number; readonly message: string }
  | { readonly name: 'main' };

export const isInMaintenance = ({ maintenance }: StartUpState) =>
  maintenance.openSystemMaintenanceSettings;

/** Whether the start still waits for answers of the server. During maintenance it doesn't. */
export const needsAnswers = (state: StartUpState) =>
  !isInMaintenance(state) && state.done.size < marks.length;

/** Returns the current screen. A network error covers it. */
export const chooseScreen = (state: StartUpState): StartUpScreen => {
  const { done, basePercent, hasOpened } = state;
  if (isInMaintenance(state)) return { name: 'maintenance' };
  if (needsAnswers(state))
    return {
      name: 'progress',
      fraction: done.size / marks.length,
      message: '数据正在加载中,请稍候...',
    };
  if (!hasOpened && basePercent !== undefined && basePercent < 100)
    return {
      name: 'progress',
      fraction: basePercent / 100,
      message: '正在下载核心资源包,请稍候...',
    };
  return { name: 'main' };
};

/** During maintenance the server refuses loads, which is no network error. */
export const isOffline = (state: StartUpState) =>
  state.connectivity === 'none' || (state.hasFailed && !isInMaintenance(state));
