import { debugLog } from '../../device/debugLog';
import { waitForMainScreen } from '../startUp/waitForMainScreen';
import type { ChatLogin } from './chatLogin';

type Code = Awaited<ReturnType<typeof fetchCode>>;

const fetchCode = async () => {
  await waitForMainScreen();
  const [{ incomingMessages }, { keepChat }] = await Promise.all([
    import('./incomingMessages'),
    import('./keepChat'),
  ]);
  return { ...incomingMessages, keepChat };
};

let code: Promise<Code> | undefined;

/** Lets the next call fetch the code again. */
const forgetCode = (error: unknown) => {
  code = undefined;
  throw error;
};

/**
 * Runs an action on the device's messages, in the order of the calls, unless the login has ended. The first screen goes
 * first, because the code and the database take time. If the action fails, the server repeats what wasn't acknowledged.
 */
export const withMessages = async (login: ChatLogin, act: (code: Code) => unknown) => {
  code ??= fetchCode();
  try {
    const present = await code.catch(forgetCode);
    if (!login.signal.aborted) await act(present);
  } catch {
    debugLog('messages could not be taken in');
  }
};
