import { checkConnectivity, listenToConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import { ChatWsManager, NoticeWsManager } from '../../server/sockets/socketManagers';
import { retryBalance } from '../account/balance';
import { withChannels } from '../withChannels';
import { discoverServers } from './discovery';
import { isFromServer, runLoad } from './runLoad';
import { clientToken, type StartUpLoad, startUpLoads } from './startUpLoads';
import {
  changeStartUp,
  isDone,
  isInMaintenance,
  isOffline,
  removeMarks,
  type StartUpMark,
  setMark,
  startUpState,
} from './startUpState';

/** How far each load has come since it was last started. */
const progress = new Map<StartUpMark, 'asked' | 'failing' | 'failed' | 'loaded'>();

/** A server that answered during discovery but not to an essential load. Discovery tries the others first. */
let lostServer: string | undefined;

let isTryingLater = false;
/** Short at first: until the next try, a member may be shown as a visitor. */
let laterPause = 20_000;

/** Repeats what has failed, without the user. */
const scheduleLaterTry = () => {
  if (isTryingLater) return;
  isTryingLater = true;
  setTimeout(() => {
    isTryingLater = false;
    resume();
  }, laterPause);
  laterPause = 60_000;
};

/**
 * Lets the client start without the minor loads that have failed; their next tries run in the background. It waits for
 * them while there is no connection, during maintenance, and as long as an essential load is missing: a member
 * shouldn't see a visitor's home page because of a tunnel.
 */
const beginWithoutFailing = () => {
  const state = startUpState.get();
  const canStillCome = state.connectivity === 'none' || isInMaintenance(state);
  const isWaiting = startUpLoads.some(({ mark, isEssential }) => isEssential && !isDone(mark));
  if (canStillCome || isWaiting) return;
  // A later try has loaded what was missing, so the retry button must go.
  if (state.hasFailed && isDone('getHostServer')) changeStartUp({ hasFailed: false });
  for (const [mark, step] of progress) if (step.startsWith('fail') && !isDone(mark)) setMark(mark);
};

/** Makes the next try look for a server again. */
const leaveServer = () => {
  lostServer = RuntimeData.apiServer;
  removeMarks('_initAppState', 'getHostServer');
};

const bring = async ({ mark, run, isEssential }: StartUpLoad) => {
  progress.set(mark, 'asked');
  const outcome = await runLoad(run, () => {
    progress.set(mark, 'failing');
    beginWithoutFailing();
  });
  const hasFailed = outcome.status === 'failed';
  progress.set(mark, hasFailed ? 'failed' : 'loaded');
  if (!hasFailed && !isDone(mark)) setMark(mark);
  if (hasFailed) scheduleLaterTry();
  if (hasFailed && isEssential) {
    changeStartUp({ hasFailed: true });
    if (!isFromServer(outcome) && isDone('getHostServer')) leaveServer();
  }
  beginWithoutFailing();
};

const runMissingLoads = () =>
  Promise.all(
    startUpLoads
      .filter(({ mark }) => [undefined, 'failed'].includes(progress.get(mark)))
      .map(bring),
  );

/** Sends the missing loads to a server. Returns whether it answers the first of them. */
const tryServer = async (address: string) => {
  RuntimeData.apiServer = address;
  // The loads first, because the start waits for them.
  const token = clientToken.reload();
  runMissingLoads();
  withChannels(({ openChannels }) => openChannels());
  return isFromServer(await token);
};

/** Tries one server after the other. Loads that have failed at one repeat their tries at the next. */
const findServer = async () => {
  for await (const address of discoverServers())
    if (address !== lostServer && (await tryServer(address))) return true;
  if (lostServer !== undefined && (await tryServer(lostServer))) return true;
  return RuntimeData.apiServer !== '' && isFromServer(await runLoad(clientToken.load));
};

const runDiscovery = async () => {
  setMark('_initAppState');
  if (await findServer()) {
    setMark('getHostServer');
    // Loads may have given up while discovery was waiting for a silent server.
    runMissingLoads();
    beginWithoutFailing();
  } else {
    removeMarks('_initAppState');
    changeStartUp({ hasFailed: true });
    scheduleLaterTry();
  }
};

/** Starts the missing steps that aren't running yet. */
const resume = async () => {
  if (startUpState.get().connectivity === 'none') return;
  if (isDone('getHostServer')) await runMissingLoads();
  else if (!isDone('_initAppState')) await runDiscovery();
};

/** Takes the start up again after a failure. */
export const continueStartUp = async () => {
  if (startUpState.get().connectivity === 'none') return;
  changeStartUp({ hasFailed: false });
  await resume();
};

/** Handles the button of the network error page. */
export const reconnect = async () => {
  const connectivity = await checkConnectivity();
  debugLog(`ConnectivityResult: ${connectivity}`);
  changeStartUp({ connectivity });
  await continueStartUp();
};

/** Follows the device's connection. When it returns, a failed start-up continues. */
export const followConnectivity = async () => {
  const record = (connectivity: Awaited<ReturnType<typeof checkConnectivity>>) => {
    const { connectivity: last } = startUpState.get();
    const wasOffline = isOffline(startUpState.get());
    debugLog(`listen ConnectivityResult: ${connectivity}`);
    changeStartUp({ connectivity });
    // After a loss or a change of network, a socket can look open and be dead.
    if (connectivity !== 'none' && connectivity !== last) {
      for (const { instance } of [NoticeWsManager, ChatWsManager]) instance?.renew();
      retryBalance();
    }
    if (wasOffline) continueStartUp();
  };
  await listenToConnectivity(record);
  record(await checkConnectivity());
};

/** Continues the start-up after maintenance, during which the server refuses loads. */
export const followMaintenance = () => {
  let wasClosed = false;
  startUpState.subscribe(() => {
    const isClosed = isInMaintenance(startUpState.get());
    if (isClosed === wasClosed) return;
    wasClosed = isClosed;
    if (!isClosed) continueStartUp();
  });
};
