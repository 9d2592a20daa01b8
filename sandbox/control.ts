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

/** What tests can tell the sandbox, by the key that the order has. */
const commands: Readonly<Record<string, (order: JsonMap, sandbox: Sandbox) => unknown>> = {
  ...chatOrders,

  /** {"reset": true, "time": "2027-01-01T10:00:00+08:00"} forgets everything and begins anew, now or at that time. */
  reset: (order, sandbox) => sandbox.reset(readText(order, 'time')),

  /** {"fault": "hang", "method": "get.balance", "times": 1}; see faults.ts. */
  fault: (order, sandbox) => sandbox.faults.set(order),

  /** {"time": "2027-01-01T10:00:00+08:00"} sets the server's clock, which goes on from there. */
  time: (order, { state, channels }) => {
    state.clock.offset = Date.parse(required(readText, order, 'time')) - Date.now();
    channels.pushTime();
  },

  /** {"advance": 60} moves that clock on by so many seconds. */
  advance: (order, { state, channels }) => {
    state.clock.offset += required(readNumber, order, 'advance') * 1000;
    channels.pushTime();
  },

  /** {"closeDraw": 1033} moves the clock to the end of the lottery's current draw, so that it takes no more bets. */
  closeDraw: (order, { state, channels }) => {
    const lottery = state.draws.findLottery(required(readInteger, order, 'closeDraw'));
    state.clock.offset += state.draws.findCurrent(lottery).betStopTime - state.clock.now();
    channels.pushTime();
  },

  /** {"rhythm": 20, "lotteryId": 1033} lets the lottery draw every 20 seconds. */
  rhythm: (order, { state }) =>
    state.draws.setRhythm(findLottery(order, state), required(readNumber, order, 'rhythm')),

  /** {"openCode": "1,2,3", "lotteryId": 1033} makes the result of the current draw certain. */
  openCode: (order, { state }) =>
    state.draws.setOpenCode(
      state.draws.findCurrent(findLottery(order, state)),
      required(readText, order, 'openCode').split(','),
    ),

  /** {"callOff": 1033} lets the lottery's current draw have no result. */
  callOff: (order, { state }) =>
    state.draws.callOff(
      state.draws.findCurrent(state.draws.findLottery(required(readInteger, order, 'callOff'))),
    ),

  /** {"isOnSale": false, "lotteryId": 1033} stops the sale. */
  isOnSale: (order, { state }) => {
    findLottery(order, state).isOnSale = required(readFlag, order, 'isOnSale');
  },

  /** {"orders": "linxia"} lists what the account has ordered since the sandbox began, newest first. */
  orders: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'orders'));
    return account && state.orders.listNew(account).map(describeOrder);
  },

  /** {"balances": "linxia"} gives the account's money: at hand, and in the wallets of outside games. */
  balances: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'balances'));
    return account && { balance: account.balance, ...Object.fromEntries(account.wallets) };
  },

  /** {"setting": "SHOW_USER_REPORT", "value": "false"} changes a setting and says so on the notice channel. */
  setting: (order, { state }) =>
    state.changeSetting(required(readText, order, 'setting'), order.value ?? null),

  /** {"dropSockets": true} breaks every channel, as a tunnel does. */
  dropSockets: (_, { channels }) => channels.close(),

  /** {"captcha": true} gives the code of the latest picture. */
  captcha: (_, { state }) => state.captchas.last,

  /** {"dynamicCode": "linxia"} gives what the member's authenticator shows. */
  dynamicCode: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'dynamicCode'));
    return account?.secretKey && computeDynamicCode(account.secretKey);
  },

  /** {"bindDynamicCode": "linxia"} gives the member an authenticator. */
  bindDynamicCode: (order, { state }) => {
    const account = state.accounts.find(required(readText, order, 'bindDynamicCode'));
    if (account) Object.assign(account, { secretKey: createSecretKey(), isSecretBound: true });
  },

  /** {"beginSession": "linxia"} logs the account in and gives the session's id. */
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
