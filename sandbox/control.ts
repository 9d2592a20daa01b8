import { type JsonMap, parseJson } from '../src/domain/json/parseJson';
import {
  asMap,
  readFlag,
  readInteger,
  readNumber,
  readText,
  required,
} from '../src/domain/json/read';
import { chatOrders } from './chat/chatOrders';
import { describeOrder } from './methods/orders';
import { UnreadableRequestError } from './protocol/readRequest';
import type { Sandbox } from './Sandbox';
import { computeDynamicCode, createSecretKey } from './state/dynamicCode';
import type { State } from './state/State';

const findLottery = (order: JsonMap, state: State) =>
  state.draws.findLottery(required(readInteger, order, 'lotteryId'));

/** Test commands, by their key. */
const commands: Readonly<Record<string, (order: JsonMap, sandbox: Sandbox) => unknown>> = {
  ...chatOrders,

  /** {"reset": true, "time": "2027-01-01T10:00:00+08:00"} restarts with fresh data, now or at that time. */
  reset: (order, sandbox) => sandbox.reset(readText(order, 'time')),

  /** {"fault": "hang", "method": "get.balance", "times": 1}; see faults.ts. */
  fault: (order, sandbox) => sandbox.faults.set(order),

  /** {"time": "2027-01-01T10:00:00+08:00"} sets the server's clock. */
  time: (order, { state, channels }) => {
    state.clock.offset = Date.parse(required(readText, order, 'time')) - Date.now();
    channels.pushTime();
  },

  /** {"advance": 60} moves the clock forward by 60 seconds. */
  advance: (order, { state, channels }) => {
    state.clock.offset += required(readNumber, order, 'advance') * 1000;
    channels.pushTime();
  },

  /** {"closeDraw": 1033} moves the clock to the end of the lottery's current draw, which then rejects bets. */
  closeDraw: (order, { state, channels }) => {
    const lottery = state.draws.findLottery(required(readInteger, order, 'closeDraw'));
    state.clock.offset += state.draws.findCurrent(lottery).betStopTime - state.clock.now();
    channels.pushTime();
  },

  /** {"rhythm": 20, "lotteryId": 1033} makes the lottery draw every 20 seconds. */
  rhythm: (order, { state }) =>
    state.draws.setRhythm(findLottery(order, state), required(readNumber, order, 'rhythm')),

  /** {"openCode": "1,2,3", "lotteryId": 1033} sets the result of the current draw. */
  openCode: (order, { state }) =>
    state.draws.setOpenCode(
      state.draws.findCurrent(findLottery(order, state)),
      required(readText, order, 'openCode').split(','),
    ),

  /** {"callOff": 1033} cancels the lottery's current draw. */
  callOff: (order, { state }) =>
    state.draws.callOff(
      state.draws.findCurrent(state.draws.findLottery(required(readInteger, order, 'callOff'))),
    ),

  /** {"isOnSale": false, "lotteryId": 1033} stops sales. */
  isOnSale: (order, { state }) => {
    findLottery(order, state).isOnSale = required(readFlag, order, 'isOnSale');
  },

  /** {"orders": "linxia"} returns the account's orders since the sandbox started, newest first. */
  orders: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'orders'));
    return account && state.orders.listNew(account).map(describeOrder);
  },

  /** {"balances": "linxia"} returns the account's balance and its wallets in outside games. */
  balances: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'balances'));
    return account && { balance: account.balance, ...Object.fromEntries(account.wallets) };
  },

  /** {"setting": "SHOW_USER_REPORT", "value": "false"} changes a setting and announces it on the notice channel. */
  setting: (order, { state }) =>
    state.changeSetting(required(readText, order, 'setting'), order.value ?? null),

  /** {"dropSockets": true} cuts every channel, like a tunnel. */
  dropSockets: (_, { channels }) => channels.close(),

  /** {"captcha": true} returns the code of the latest picture. */
  captcha: (_, { state }) => state.captchas.last,

  /** {"dynamicCode": "linxia"} returns the authenticator's current code. */
  dynamicCode: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'dynamicCode'));
    return account?.secretKey && computeDynamicCode(account.secretKey);
  },

  /** {"bindDynamicCode": "linxia"} gives the account an authenticator. */
  bindDynamicCode: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'bindDynamicCode'));
    if (account) Object.assign(account, { secretKey: createSecretKey(), isSecretBound: true });
  },

  /** {"beginSession": "linxia"} logs the account in and returns the session id. */
  beginSession: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'beginSession'));
    return account && state.accounts.begin(account, 'Android').sessionId;
  },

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
