import { RuntimeData } from '../../device/RuntimeData';
import { isSessionEnd } from '../../server/HttpUtil';
import { OapError } from '../../server/OapError';
import { limitTime, wait } from './timeLimit';

const ANSWER_MS = 10_000;
const PAUSES_MS = [1000, 2000, 4000];

/** Asks the server; the result takes the answer over, so that a late answer can be left alone. */
export type Load = () => Promise<() => void>;

const isEndOfSession = (error: unknown) => error instanceof OapError && isSessionEnd(error.code);

/** Runs a load, with three more tries after a failure or a silence. Tells whether it succeeded. */
export const runLoad = async (load: Load): Promise<boolean> => {
  const pauses = [...PAUSES_MS];
  let hasDroppedSession = false;
  for (;;) {
    try {
      const takeOver = await limitTime(load(), ANSWER_MS);
      takeOver();
      return true;
    } catch (error) {
      if (isEndOfSession(error) && !hasDroppedSession) {
        // An expired login travels with every call and would block each start; without it the call can succeed.
        RuntimeData.remove('sessionId');
        hasDroppedSession = true;
        continue;
      }
      const pause = pauses.shift();
      if (pause === undefined) return false;
      await wait(pause);
    }
  }
};
