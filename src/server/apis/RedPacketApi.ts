import type { RelationType } from '../../domain/chat/Conversation';
import { RedPacketDetail } from '../../domain/chat/RedPacketDetail';
import { RedPacketInfo } from '../../domain/chat/RedPacketInfo';
import type { RedPacketKind } from '../../domain/chat/RedPacketKind';
import { RedPacketReceiveLog } from '../../domain/chat/RedPacketReceiveLog';
import { RedPacketRecord } from '../../domain/chat/RedPacketRecord';
import type { Json } from '../../domain/json/parseJson';
import { asListOf, asMap } from '../../domain/json/read';
import { withJson } from '../../domain/json/withJson';
import { Money } from '../../domain/money/Money';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber, PageRequest } from '../../domain/paging/Paginator';
import { RedPacketTotals } from '../../domain/reports/RedPacketTotals';
import { HttpUtil } from '../HttpUtil';

/** Filters the user's own red packets, or those of invited users in a range of days ("yyyy-MM-dd"). */
type ParticipationFilter = { packetType: RedPacketKind } & (
  | PageRequest
  | { startTime: string; endTime: string; currentPage: PageNumber; queryType: 'brokerage' }
);

/** A packet for a friend or a group. Only normal packets need the payment password. */
export type NewRedPacket = {
  relationType: RelationType;
  relationId: string;
  totalMoney: string;
  packetType: RedPacketKind;
  quantity?: number;
  thunderNum?: number;
  remark?: string;
  expireTimeSecond?: number;
  withdrawPassword?: string;
  googleCode?: string;
};

const movesMoney = { movesMoney: true };

/** Returns what has changed in a packet. An answer without the member's share may be older than the share. */
const readState = (json: Json) => {
  const { settlementState = null, isReceived, userReceivedMoney = null } = asMap(json);
  return { settlementState, ...(isReceived === true && { isReceived, userReceivedMoney }) };
};

export const RedPacketApi = {
  /** The answer is forwarded unchanged as the content of a message. */
  saveRedPacket: (params: NewRedPacket) =>
    HttpUtil.call('save.red.packet', '1.0', params, withJson(RedPacketInfo.fromJson), movesMoney),

  checkReceiveState: (packetId: string) =>
    HttpUtil.call('check.receive.state', '1.0', { packetId }, readState),

  /** Opens a packet and returns the amount received. */
  receiveRedPacket: (packetId: string, { captcha = '', token = '' } = {}) =>
    HttpUtil.call(
      'receive.red.packet',
      '1.0',
      { packetId, captcha, token },
      withJson(Money.fromJson),
      movesMoney,
    ),

  findRedPacketInfoDetail: (packetId: string) =>
    HttpUtil.call('find.red.packet.info.detail', '1.0', { packetId }, RedPacketDetail.fromJson),

  findParticipationLogs: (params: ParticipationFilter) =>
    HttpUtil.call(
      'find.red.packet.participation.logs',
      '1.0',
      params,
      PageResult.of(RedPacketRecord.fromJson),
    ),

  /** The shares of a red packet. */
  findReceiveLogs: (packetId: string) =>
    HttpUtil.call('find.receive.logs', '1.0', { packetId }, asListOf(RedPacketReceiveLog.fromJson)),

  queryReport: (startDate: string, endDate: string, packetType: RedPacketKind) =>
    HttpUtil.call(
      'query.red.packet.report',
      '1.0',
      { packetType, startDate, endDate },
      RedPacketTotals.fromJson,
    ),
};
