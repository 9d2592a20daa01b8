import { redPacketKinds } from '../../../domain/chat/RedPacketKind';
import type { RedPacketRecord } from '../../../domain/chat/RedPacketRecord';
import { DateRange } from '../../../domain/time/DateRange';
import { RedPacketApi } from '../../../server/apis/RedPacketApi';
import { FilterTabs } from '../../../ui/list/FilterTabs';
import { RecordList } from '../../../ui/list/RecordList';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { describeAmounts } from '../../records/shared/describeAmounts';
import { describeRedPacket } from '../../records/shared/describeRedPacket';
import { FriendLists } from '../FriendLists';
import { useFriendFilter } from '../useFriendFilter';

const { thunder, cattle } = redPacketKinds;

const describePacket = (packet: RedPacketRecord): RecordTexts => {
  const { receiveMoney, resultMoney, userName } = packet;
  const [first, ...others] = describeAmounts([
    ['领取金额:', receiveMoney, 'won'],
    Number(resultMoney) > 0
      ? ['赢取金额：', resultMoney, 'won']
      : ['赔付金额：', resultMoney, 'out'],
  ]);
  return { ...describeRedPacket(packet), notes: [[userName, first?.[1]], ...others] };
};

/** The friends' red packets. */
export const RedPacketOrders = () => {
  const { source, choose } = useFriendFilter();
  return (
    <FriendLists choose={choose} hasSearch={false} source={source}>
      <FilterTabs canSwipe={false} labels={{ thunder, cattle }} onSelect={() => choose()}>
        {(packetType) => (
          <RecordList
            fetch={(currentPage, days) =>
              RedPacketApi.findParticipationLogs({
                ...DateRange.toTimes(days),
                currentPage,
                queryType: 'brokerage',
                packetType,
              })
            }
            {...source}
            getKey={JSON.stringify}
            describe={describePacket}
            look="loud"
          />
        )}
      </FilterTabs>
    </FriendLists>
  );
};
