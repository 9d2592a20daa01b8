import { debugLog } from '../../device/debugLog';
import { HostShell } from '../../device/HostShell';
import { limitTime } from '../../device/timing';
import { parseJson } from '../../domain/json/parseJson';
import { asMap, readText, required } from '../../domain/json/read';

const hostMethods = ['getHostServer', 'getHostServer1', 'getHostServer2'] as const;
const ANSWER_MS = 10_000;

/** Accepts only an absolute web address. */
const readServerAddress = (text: string): string => {
  const address = required(readText, asMap(parseJson(text)), 'address');
  const { protocol, hostname } = new URL(address);
  if (!/^https?:$/.test(protocol) || !hostname) throw new Error('not a server address');
  return address;
};

/** `index.html` sends the first request before this code has loaded. Its answer is used once. */
const takeFirstAnswer = (address: string) => {
  const { firstRequest: first } = globalThis;
  globalThis.firstRequest = undefined;
  return first && new URL(first.address, location.href).href === address ? first.answer : undefined;
};

const read = async (response: Response) => ({
  status: response.status,
  text: await response.text(),
});

/** Bypasses the browser's cache: the platform may have moved, and a hanging request would block later ones there. */
const ask = async (method: (typeof hostMethods)[number], signal: AbortSignal): Promise<string> => {
  const address = String(await HostShell.call(method));
  const { status, text } = await (takeFirstAnswer(address) ??
    fetch(address, { cache: 'no-store', signal }).then(read));
  if (status !== 200) throw new Error(`status ${status}`);
  return readServerAddress(text);
};

/** Requests the platform server's address from up to three places, each only when the caller wants another server. */
export async function* discoverServers(): AsyncGenerator<string> {
  for (const method of hostMethods) {
    const question = new AbortController();
    try {
      yield await limitTime(ask(method, question.signal), ANSWER_MS);
    } catch {
      question.abort();
      debugLog(`discovery failed: ${method}`);
    }
  }
}
