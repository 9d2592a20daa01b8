import { debugLog } from '../../device/debugLog';
import { waitForMainScreen } from '../startUp/waitForMainScreen';

type Code = Awaited<ReturnType<typeof fetchCode>>;

const fetchCode = async () => {
  await waitForMainScreen();
  const [{ incomingMessages }, { ChatUtils }, { renewConversations }] = await Promise.all([
    import('./incomingMessages'),
    import('./ChatUtils'),
    import('./conversations'),
  ]);
  return { ...incomingMessages, ...ChatUtils, renewConversations };
};

let code: Promise<Code> | undefined;

/** The next one who needs it tries again. */
const forgetCode = (error: unknown) => {
  code = undefined;
  throw error;
};

/**
 * Does something with the messages on the device. Their code and database come after the first screen; until then it
 * waits, in its order. What fails is told again by the server, which keeps what hasn't been acknowledged.
 */
export const withMessages = async (act: (code: Code) => unknown) => {
  code ??= fetchCode();
  try {
    await act(await code.catch(forgetCode));
  } catch {
    debugLog('messages could not be taken in');
  }
};
