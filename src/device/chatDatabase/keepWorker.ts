import type { WorkerState } from './messages';

const RETRY_MS = 3000;

interface Options {
  readonly name: string;
  /** Called while this tab is visible and another one owns the database. */
  readonly onWaiting: () => void;
  readonly onFailure: () => void;
}

/**
 * Runs this tab's database worker. Returns a function that hands the database over to another tab if this one is
 * hidden.
 */
export const keepWorker = ({ name, onWaiting, onFailure }: Options) => {
  let worker: Worker | undefined;
  let state: WorkerState | undefined;

  const askForTurn = () => {
    if (state === 'waiting' && document.visibilityState === 'visible') onWaiting();
  };

  const takeState = (next: WorkerState) => {
    state = next;
    if (state === 'failed') onFailure();
    else askForTurn();
  };

  const end = () => {
    // A history in memory would end with its worker.
    if (state === 'ownsMemory') return;
    worker?.terminate();
    worker = undefined;
    state = undefined;
  };

  const start = () => {
    if (worker) return;
    worker = new Worker(new URL('./database.worker.ts', import.meta.url), { type: 'module' });
    worker.postMessage(name);
    worker.onmessage = ({ data }: MessageEvent<WorkerState>) => takeState(data);
    worker.onerror = () => {
      takeState('failed');
      end();
      setTimeout(start, RETRY_MS);
    };
  };

  const handOver = () => {
    if (document.visibilityState !== 'hidden' || state !== 'ownsFile') return;
    end();
    start();
  };

  /** Hands the database over if another tab waits for it, because the phone may stop a hidden tab without notice. */
  const followVisibility = async () => {
    askForTurn();
    const { pending = [] } = (await navigator.locks?.query()) ?? {};
    if (pending.some((lock) => lock.name === name)) handOver();
  };

  start();
  const capture = true;
  addEventListener('visibilitychange', followVisibility, { capture });
  for (const event of ['freeze', 'pagehide']) addEventListener(event, end, { capture });
  for (const event of ['resume', 'pageshow']) addEventListener(event, start, { capture });
  return handOver;
};
