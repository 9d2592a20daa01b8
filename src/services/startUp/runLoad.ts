import { RuntimeData } from '../../device/RuntimeData';
import { isSessionEndError } from '../../server/OapError';
import type { SharedLoad } from '../../store/shareLoad';
import { limitTime, wait } from './timeLimit';

/** A silence of this length is a failure. */
export const ANSWER_MS = 10_000;
const PAUSES_MS = [1000, 2000, 4000];

type Reload = SharedLoad<unknown>['reload'];

const findError = async (reload: Reload): Promise<unknown> => {
  try {
    return (await limitTime(reload(), ANSWER_MS)).error;
  } catch (silence) {
    return silence;
  }
};

/** Runs a load, with three more tries after a failure or a silence, of which it tells. True when it has succeeded. */
export const runLoad = async (reload: Reload, tellFailure = () => {}): Promise<boolean> => {
  const pauses = [...PAUSES_MS];
  let hasDroppedSession = false;
  for (;;) {
    const sessionId = RuntimeData.get('sessionId');
    const error = await findError(reload);
    if (error === undefined) return true;
    if (isSessionEndError(error) && !hasDroppedSession) {
      // An expired login travels with every call and would block each start; without it the call can succeed.
      if (RuntimeData.get('sessionId') === sessionId) RuntimeData.remove('sessionId');
      hasDroppedSession = true;
      continue;
    }
    tellFailure();
    const pause = pauses.shift();
    if (pause === undefined) return false;
    await wait(pause);
  }
};
