/*
 * Joins the methods of all modules into one table and hands each request to the method it names. A
 * request must name a known method and carry that method's version before its answer function runs
 * with the shared state. Both checks refuse by throwing.
 */
import { Refusal } from '../protocol/Refusal';
import type { ApiRequest } from '../protocol/readRequest';
import type { State } from '../state/State';
import { agentMethods } from './agents';
import { balanceMethods } from './balances';
import { chatMethods } from './chats';
import { contentMethods } from './content';
import { gameRecordMethods } from './gameRecords';
import { gameMethods } from './games';
import { giftMethods } from './gifts';
import { lotteryMethods } from './lotteries';
import type { Methods } from './method';
import { orderMethods } from './orders';
import { packetRecordMethods } from './packetRecords';
import { planMethods } from './plans';
import { rankingMethods } from './rankings';
import { redPacketMethods } from './redPackets';
import { reportMethods } from './reports';
import { securityMethods } from './security';
import { sessionMethods } from './sessions';
import { settingMethods } from './settings';

/**
 * If two modules used the same name, the later one here would replace the earlier without an
 * error, so names must be unique across modules.
 */
const all: Methods = {
  ...sessionMethods,
  ...securityMethods,
  ...settingMethods,
  ...contentMethods,
  ...lotteryMethods,
  ...orderMethods,
  ...planMethods,
  ...packetRecordMethods,
  ...rankingMethods,
  ...balanceMethods,
  ...gameMethods,
  ...gameRecordMethods,
  ...giftMethods,
  ...chatMethods,
  ...redPacketMethods,
  ...reportMethods,
  ...agentMethods,
};
/**
 * A Map finds only these entries, while a lookup in the plain object would also find inherited
 * names such as "toString".
 */
const methods = new Map(Object.entries(all));

export const answerCall = (request: ApiRequest, state: State): unknown => {
  const method = methods.get(request.method);
  if (!method) throw new Refusal('unknown_method', `未知的方法：${request.method}`);
  if (method.version !== request.version)
    throw new Refusal('invalid_version', `方法版本错误：${request.method} ${request.version}`);
  return method.answer(request, state);
};
