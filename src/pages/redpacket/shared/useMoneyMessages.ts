import type { RelationType } from '../../../domain/chat/Conversation';
import { ShareOrderMessageEvent, ShowRedPacketModalEvent } from '../../../store/events/ChatEvents';
import { useEvent } from '../../../store/useEvent';
import { waitInBox } from '../../../ui/dialog/waitInBox';
import { useIsSeen } from '../../../ui/page/Kept';
import { useAction } from '../../../ui/useAction';
import { followBet } from '../followBet';
import { checkPacket } from '../opened/checkPacket';

const loadingText = '数据加载中...';

/** Opens the red packets that are tapped in a conversation, and places the bets that others have shared there. */
export const useMoneyMessages = (relationType: RelationType) => {
  // One conversation can lie over another.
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
