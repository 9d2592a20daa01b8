import { RuntimeData } from '../../device/RuntimeData';
import { limitTime, wait } from '../../device/timing';
import { isRefusal, isSessionEndError } from '../../server/OapError';
import type { LoadOutcome } from '../../store/createLoad';
import type { SharedLoad } from '../../store/shareLoad';
import { logOut } from '../account/logOut';

export const ANSWER_MS = 10_000;
const PAUSES_MS = [1000, 2000, 4000];

type Reload = SharedLoad<unknown>['reload'];

/** Treats a late answer as a failure. */
const waitForAnswer = async (reload: Reload): Promise<LoadOutcome<unknown>> => {
  try {
    return await limitTime(reload(), ANSWER_MS);
  } catch (error) {
    return { status: 'failed', error };
  }
};

/** Whether the platform server itself has answered. A bad status can come from a gateway with nothing behind it. */
export const isFromServer = (outcome: LoadOutcome<unknown>) =>
  outcome.status !== 'failed' || isRefusal(outcome.error);

/** Runs a load with up to three more tries and returns the outcome of the last one. `onFailure` runs after each failure. */
export const runLoad = async (
  reload: Reload,
  onFailure = () => {},
): Promise<LoadOutcome<unknown>> => {
  const pauses = [...PAUSES_MS];
  let hasDroppedSession = false;
  for (;;) {
    const sessionId = RuntimeData.get('sessionId');
    const outcome = await waitForAnswer(reload);
    if (outcome.status !== 'failed') return outcome;
    if (isSessionEndError(outcome.error) && !hasDroppedSession) {
      // Every call carries the session id, so an expired one would block each start.
      if (RuntimeData.get('sessionId') === sessionId) logOut();
      hasDroppedSession = true;
      continue;
    }
    onFailure();
    const pause = pauses.shift();
    if (pause === undefined) return outcome;
    await wait(pause);
  }
};
