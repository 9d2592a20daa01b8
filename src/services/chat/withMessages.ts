import { debugLog } from '../../device/debugLog';
import { retryForever } from '../../device/timing';
import { waitForMainScreen } from '../startUp/waitForMainScreen';
import type { ChatLogin } from './chatLogin';

type Code = Awaited<ReturnType<typeof importCode>>;

const RETRY_MS = 10_000;

const importCode = async () => {
  const [{ incomingMessages }, { keepChat }] = await Promise.all([
    import('./incomingMessages'),
    import('./keepChat'),
  ]);
  return { ...incomingMessages, keepChat };
};

let code: Promise<Code> | undefined;

/**
 * Runs an action on the device's messages, unless the login has ended. Actions run in the order of the calls.
 *
 * The code and the database load after the main screen. If an action fails, the server repeats what wasn't acknowledged.
 */
export const withMessages = async (login: ChatLogin, act: (code: Code) => unknown) => {
  code ??= waitForMainScreen().then(() => retryForever(importCode, RETRY_MS));
  try {
    const present = await code;
    if (!login.signal.aborted) await act(present);
  } catch {
    debugLog('messages could not be taken in');
  }
};
