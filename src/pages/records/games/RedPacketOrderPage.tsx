/*
 * Shows paged red packet records under one tab per kind, 15 to a page. The chosen tab's kind goes
 * to the server as the filter and also picks the entry of the amounts table, so the records and
 * their labels belong together. Each record gets its general texts from describeRedPacket and its
 * money lines from describeAmounts, which drops amounts that are undefined. Opening a row hands
 * the whole record to the detail page.
 */
import { type RedPacketKind, redPacketKinds } from '../../../domain/chat/RedPacketKind';
import type { RedPacketRecord } from '../../../domain/chat/RedPacketRecord';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { RedPacketApi } from '../../../server/apis/RedPacketApi';
import { FilterTabs } from '../../../ui/list/FilterTabs';
import { RecordList } from '../../../ui/list/RecordList';
import { type Amount, describeAmounts } from '../shared/describeAmounts';
import { describeRedPacket } from '../shared/describeRedPacket';

/** The amounts to show for each kind of packet. */
const listAmounts: Readonly<Record<RedPacketKind, (packet: RedPacketRecord) => readonly Amount[]>> =
  {
    // The same resultMoney is a gain for the sender and a payment for a receiver, so isSender
    // picks both the label and the tone.
    thunder: ({ receivedMoney, resultMoney, backMoney, isSender }) => [
      ['领取金额：', receivedMoney, 'won'],
      isSender ? ['赢取金额：', resultMoney, 'won'] : ['中雷赔付金额：', resultMoney, 'out'],
      ['退回金额：', backMoney, 'won'],
    ],
    // The sign of the result decides the label. A resultMoney of "8" gives "赢取金额：8元", and "-8"
    // gives "赔付金额：-8元", as the text keeps its sign.
    cattle: ({ resultMoney }) => {
      // A missing result counts as 0 and so leaves the row without a money line.
      const result = Number(resultMoney ?? 0);
      if (result === 0) return [];
      return [result > 0 ? ['赢取金额：', resultMoney, 'won'] : ['赔付金额：', resultMoney, 'out']];
    },
    normal: ({ receivedMoney, backMoney }) => [
      ['领取金额：', receivedMoney, 'won'],
      ['退回金额：', backMoney, 'won'],
    ],
  };

/** The member's red packets by kind. */
export const RedPacketOrderPage = () => (
  <FilterTabs labels={redPacketKinds}>
    {(packetType) => (
      <RecordList
        fetch={(currentPage) =>
          RedPacketApi.findParticipationLogs({ currentPage, pageSize: 15, packetType })
        }
        getKey={JSON.stringify}
        describe={(packet) => ({
          ...describeRedPacket(
            packetType === 'thunder' ? packet : { ...packet, thunderNum: undefined },
          ),
          notes: describeAmounts(listAmounts[packetType](packet)),
        })}
        onOpen={(packet) => RouteHelper.pushWidget('RedPacketDetail', { packet })}
      />
    )}
  </FilterTabs>
);
