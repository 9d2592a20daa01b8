import type { RelationType } from '../../../domain/chat/Conversation';
import { ShareOrderMessageEvent, ShowRedPacketModalEvent } from '../../../store/events/ChatEvents';
import { useEvent } from '../../../store/useEvent';
import { waitInBox } from '../../../ui/dialog/waitInBox';
import { useIsSeen } from '../../../ui/page/Kept';
import { useAction } from '../../../ui/useAction';
import { followBet } from '../followBet';
import { checkPacket } from '../opened/checkPacket';

const loadingText = '数据加载中...';

/** Opens tapped red packets and follows tapped shared bets of a conversation. */
export const useMoneyMessages = (relationType: RelationType) => {
  // Another conversation may be open below this one.
  const isSeen = useIsSeen();
  const packet = useAction((event: ShowRedPacketModalEvent) =>
    waitInBox(checkPacket(event, relationType), loadingText),
  );
  const bet = useAction(({ shareOrder }: ShareOrderMessageEvent) =>
    waitInBox(followBet(shareOrder), loadingText),
  );
  useEvent(ShowRedPacketModalEvent, (event) => isSeen && packet.run(event));
  useEvent(ShareOrderMessageEvent, (event) => isSeen && bet.run(event));
};
