import { checkConnectivity, listenToConnectivity } from '../../device/connectivity';
import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import { NoticeWsManager } from '../../server/sockets/socketManagers';
import { noticeWsHandler } from '../noticeWsHandler';
import { discoverServer } from './discovery';
import { runLoad } from './runLoad';
import { startUpLoads } from './startUpLoads';
import { changeStartUp, isDone, setMark, startUpState } from './startUpState';

/** Runs what isn't done yet. What the client can't do without waits for the retry button when it fails. */
const runMissingLoads = async () => {
  await Promise.all(
    startUpLoads
      .filter(({ mark }) => !isDone(mark))
      .map(async ({ mark, run, isEssential }) => {
        const hasSucceeded = await runLoad(run);
        if (hasSucceeded || !isEssential) setMark(mark);
        else changeStartUp({ hasFailed: true });
      }),
  );
};

const runDiscovery = async () => {
  const address = await discoverServer();
  if (!address) {
    const { done } = startUpState.get();
    changeStartUp({
      done: new Set([...done].filter((mark) => mark !== '_initAppState')),
      hasFailed: true,
    });
    return;
  }
  RuntimeData.apiServer = address;
  setMark('getHostServer');
  NoticeWsManager.init(noticeWsHandler).connect(true);
  await runMissingLoads();
};

let isRunning = false;

/** Goes on with whatever the start still needs; does nothing while a run is under way or once all is done. */
export const continueStartUp = async () => {
  if (isRunning || startUpState.get().connectivity === 'none') return;
  isRunning = true;
  changeStartUp({ hasFailed: false });
  try {
    setMark('_initAppState');
    await (isDone('getHostServer') ? runMissingLoads() : runDiscovery());
  } finally {
    isRunning = false;
  }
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
    const hadNone = startUpState.get().connectivity === 'none';
    debugLog(`listen ConnectivityResult: ${connectivity}`);
    changeStartUp({ connectivity });
    if (connectivity !== 'none' && hadNone) continueStartUp();
  };
  await listenToConnectivity(record);
  record(await checkConnectivity());
};
