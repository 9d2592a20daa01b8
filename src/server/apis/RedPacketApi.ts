import type { RedPacketKind } from '../../domain/chat/RedPacketKind';
import { RedPacketReceiveLog } from '../../domain/chat/RedPacketReceiveLog';
import { RedPacketRecord } from '../../domain/chat/RedPacketRecord';
import { asListOf } from '../../domain/json/read';
import { PageResult } from '../../domain/paging/PageResult';
import type { PageNumber, PageRequest } from '../../domain/paging/Paginator';
import { RedPacketTotals } from '../../domain/reports/RedPacketTotals';
import { HttpUtil } from '../HttpUtil';

/** The user's own red packets, or those of invited users over some days, each "yyyy-MM-dd". */
type ParticipationFilter = { packetType: RedPacketKind } & (
  | PageRequest
  | { startTime: string; endTime: string; currentPage: PageNumber; queryType: 'brokerage' }
);

export const RedPacketApi = {
  findParticipationLogs: (params: ParticipationFilter) =>
    HttpUtil.call(
      'find.red.packet.participation.logs',
      '1.0',
      params,
      PageResult.of(RedPacketRecord.fromJson),
    ),

  /** Who took what of a red packet. */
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
