import { checkConnectivity, listenToConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import { OapError } from '../../server/OapError';
import { ChatWsManager, NoticeWsManager } from '../../server/sockets/socketManagers';
import { noticeWsHandler } from '../noticeWsHandler';
import { discoverServers } from './discovery';
import { ANSWER_MS, runLoad } from './runLoad';
import { clientToken, type StartUpLoad, startUpLoads } from './startUpLoads';
import {
  changeStartUp,
  isDone,
  isInMaintenance,
  isOffline,
  type StartUpMark,
  setMark,
  startUpState,
} from './startUpState';
import { limitTime } from './timeLimit';

/** Another try for what the client goes without for now, such as a stored login. */
const LATER_MS = 60_000;

/** How far each load has come since the start was last taken up. */
const progress = new Map<StartUpMark, 'asked' | 'failing' | 'failed' | 'loaded'>();
let laterTry: ReturnType<typeof setTimeout> | undefined;

/**
 * The client begins without what has failed once and goes on asking for it. Without a connection, during maintenance,
 * or while something essential is missing too, the next try may still bring it: nobody should see the home page of a
 * visitor because of a tunnel.
 */
const beginWithoutFailing = () => {
  const state = startUpState.get();
  const canStillCome = state.connectivity === 'none' || isInMaintenance(state);
  const isWaiting = startUpLoads.some(({ mark, isEssential }) => isEssential && !isDone(mark));
  if (canStillCome || isWaiting) return;
  // What was missing may have come without anybody pressing the retry button.
  if (state.hasFailed && isDone('getHostServer')) changeStartUp({ hasFailed: false });
  for (const [mark, step] of progress) if (step.startsWith('fail') && !isDone(mark)) setMark(mark);
};

const bring = async ({ mark, run, isEssential }: StartUpLoad) => {
  progress.set(mark, 'asked');
  const hasSucceeded = await runLoad(run, () => {
    progress.set(mark, 'failing');
    beginWithoutFailing();
  });
  progress.set(mark, hasSucceeded ? 'loaded' : 'failed');
  if (hasSucceeded && !isDone(mark)) setMark(mark);
  if (!hasSucceeded && isEssential) changeStartUp({ hasFailed: true });
  beginWithoutFailing();
};

const runMissingLoads = async () => {
  const missing = startUpLoads.filter(({ mark }) =>
    [undefined, 'failed'].includes(progress.get(mark)),
  );
  if (missing.length === 0) return;
  await Promise.all(missing.map(bring));
  clearTimeout(laterTry);
  laterTry = setTimeout(runMissingLoads, LATER_MS);
};

/** The first load of the start shows whether anybody is there at the address. */
const hasServerAnswered = async () => {
  try {
    const { error } = await limitTime(clientToken.load(), ANSWER_MS);
    return error === undefined || error instanceof OapError;
  } catch {
    return false;
  }
};

/** The loads begin as soon as an address is known; when nobody answers there, their next tries go to the next one. */
const runDiscovery = async () => {
  setMark('_initAppState');
  const loads: Promise<void>[] = [];
  for await (const address of discoverServers()) {
    RuntimeData.apiServer = address;
    NoticeWsManager.init(noticeWsHandler).connect(true);
    clientToken.forget();
    loads.push(runMissingLoads());
    if (await hasServerAnswered()) {
      setMark('getHostServer');
      break;
    }
  }
  await Promise.all(loads);
  if (isDone('getHostServer')) return;
  if (progress.get('_initToken') === 'loaded') setMark('getHostServer');
  else {
    const done = [...startUpState.get().done].filter((mark) => mark !== '_initAppState');
    changeStartUp({ done: new Set(done), hasFailed: true });
  }
};

/** Goes on with whatever the start still needs and isn't being done already. */
export const continueStartUp = async () => {
  if (startUpState.get().connectivity === 'none') return;
  changeStartUp({ hasFailed: false });
  if (isDone('getHostServer')) await runMissingLoads();
  else if (!isDone('_initAppState')) await runDiscovery();
};

/** The button of the network error page. */
export const reconnect = async () => {
  const connectivity = await checkConnectivity();
  debugLog(`ConnectivityResult: ${connectivity}`);
  changeStartUp({ connectivity });
  await continueStartUp();
};

/** Follows the device's connection; its return takes a failed start up again. */
export const followConnectivity = async () => {
  const record = (connectivity: Awaited<ReturnType<typeof checkConnectivity>>) => {
    const { connectivity: last } = startUpState.get();
    const wasOffline = isOffline(startUpState.get());
    debugLog(`listen ConnectivityResult: ${connectivity}`);
    changeStartUp({ connectivity });
    // What was open before the connection was lost, or moved to another network, can look open and be dead.
    if (connectivity !== 'none' && connectivity !== last)
      for (const { instance } of [NoticeWsManager, ChatWsManager]) instance?.renew();
    if (wasOffline) continueStartUp();
  };
  await listenToConnectivity(record);
  record(await checkConnectivity());
};

/** When the platform says that it is open, what it has refused while it was closed is asked for again. */
export const followMaintenance = () => {
  let last = startUpState.get().maintenance;
  startUpState.subscribe(() => {
    const { maintenance } = startUpState.get();
    if (maintenance === last) return;
    last = maintenance;
    if (!maintenance.openSystemMaintenanceSettings) continueStartUp();
  });
};
