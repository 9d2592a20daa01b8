import { checkConnectivity, listenToConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import { NoticeWsManager } from '../../server/sockets/socketManagers';
import { noticeWsHandler } from '../noticeWsHandler';
import { discoverServer } from './discovery';
import { runLoad } from './runLoad';
import { startUpLoads } from './startUpLoads';
import {
  changeStartUp,
  isDone,
  isInMaintenance,
  isOffline,
  type StartUpMark,
  setMark,
  startUpState,
} from './startUpState';

/** The loads under way: one that has failed can be tried again while others still wait for their answer. */
const running = new Set<StartUpMark>();

const findMissing = () => startUpLoads.filter(({ mark }) => !isDone(mark));

/**
 * The client does without what has failed for good. Without a connection, during maintenance, or while something
 * essential is missing too, the next try may still bring it: a login would otherwise be lost to a tunnel.
 */
const giveUpMissing = () => {
  const missing = findMissing();
  const state = startUpState.get();
  const canStillCome = state.connectivity === 'none' || isInMaintenance(state);
  if (canStillCome || missing.some(({ isEssential }) => isEssential)) return;
  for (const { mark } of missing) setMark(mark);
};

const runMissingLoads = async () => {
  const waiting = findMissing().filter(({ mark }) => !running.has(mark));
  await Promise.all(
    waiting.map(async ({ mark, run, isEssential }) => {
      running.add(mark);
      const hasSucceeded = await runLoad(run);
      running.delete(mark);
      if (hasSucceeded) setMark(mark);
      else if (isEssential) changeStartUp({ hasFailed: true });
      if (running.size === 0) giveUpMissing();
    }),
  );
};

const runDiscovery = async () => {
  setMark('_initAppState');
  const address = await discoverServer();
  if (!address) {
    changeStartUp({ done: new Set(), hasFailed: true });
    return;
  }
  RuntimeData.apiServer = address;
  setMark('getHostServer');
  NoticeWsManager.init(noticeWsHandler).connect(true);
  await runMissingLoads();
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
    const wasOffline = isOffline(startUpState.get());
    debugLog(`listen ConnectivityResult: ${connectivity}`);
    changeStartUp({ connectivity });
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
