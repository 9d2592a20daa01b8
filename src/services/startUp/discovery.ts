import { debugLog } from '../../device/debugLog';
import { HostShell } from '../../device/HostShell';
import { parseJson } from '../../domain/json/parseJson';
import { asMap, readText, required } from '../../domain/json/read';
import { limitTime } from './timeLimit';

const hostMethods = ['getHostServer', 'getHostServer1', 'getHostServer2'] as const;
const ANSWER_MS = 10_000;

/** Only an absolute web address can be the platform server. */
const readServerAddress = (text: string): string => {
  const address = required(readText, asMap(parseJson(text)), 'address');
  const { protocol, hostname } = new URL(address);
  if (!/^https?:$/.test(protocol) || !hostname) throw new Error('not a server address');
  return address;
};

const ask = async (method: (typeof hostMethods)[number]): Promise<string> => {
  const address = String(await HostShell.call(method));
  const response = await fetch(address);
  if (response.status !== 200) throw new Error(`status ${response.status}`);
  return readServerAddress(await response.text());
};

/** Asks up to three places for the address of the platform server; nothing when none of them knows it. */
export const discoverServer = async (): Promise<string | undefined> => {
  for (const method of hostMethods) {
    try {
      return await limitTime(ask(method), ANSWER_MS);
    } catch {
      debugLog(`discovery failed: ${method}`);
    }
  }
  return undefined;
};
