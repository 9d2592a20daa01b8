import { type JsonMap, parseJson } from '../src/domain/json/parseJson';
import { asMap, readNumber, readText, required } from '../src/domain/json/read';
import { UnreadableRequestError } from './protocol/readRequest';
import type { Sandbox } from './Sandbox';

/** What tests can tell the sandbox, by the key that the order has. */
const commands: Readonly<Record<string, (order: JsonMap, sandbox: Sandbox) => unknown>> = {
  /** {"reset": true} forgets everything. */
  reset: (_, sandbox) => sandbox.reset(),

  /** {"fault": "hang", "method": "get.balance", "times": 1}; see the kinds of faults. */
  fault: (order, sandbox) => sandbox.faults.set(order),

  /** {"advance": 60} moves the server's clock on by so many seconds. */
  advance: (order, { state, channels }) => {
    state.clock.offset += required(readNumber, order, 'advance') * 1000;
    channels.pushTime();
  },

  /** {"setting": "SHOW_USER_REPORT", "value": "false"} changes a setting and says so on the notice channel. */
  setting: (order, { state }) =>
    state.changeSetting(required(readText, order, 'setting'), order.value ?? null),

  /** {"endSession": "linxia"} logs the account out. */
  endSession: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'endSession'));
    if (account?.sessionId) state.accounts.end(account);
  },
};

export const control = (body: string, sandbox: Sandbox): unknown => {
  const order = asMap(parseJson(body));
  const name = Object.keys(commands).find((key) => key in order);
  const command = name && commands[name];
  if (!command)
    throw new UnreadableRequestError(`expected one of ${Object.keys(commands).join(', ')}`);
  return command(order, sandbox);
};
