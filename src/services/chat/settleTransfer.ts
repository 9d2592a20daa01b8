import type { ChatTransferMoney } from '../../domain/chat/ChatTransferMoney';
import { ChatImApi } from '../../server/apis/ChatImApi';
import { store } from '../../store/store';
import { renewBalanceAfter } from '../account/balance';
import { sendMessage } from './sendMessage';

/**
 * Takes the money of a transfer or sends it back, and gives what the server says of it then. That it was taken is told in
 * the conversation with the sender, who may be no friend any more.
 */
export const settleTransfer = async ({ id, fromUid }: ChatTransferMoney, isAccepted: boolean) => {
  const { authInfo, chatMyFriends } = store.getState();
  const sender = Object.values(chatMyFriends).find(({ uid }) => uid === fromUid);
  const settle = isAccepted ? ChatImApi.receiveTransferMoney : ChatImApi.backTransferMoney;
  const answer = await renewBalanceAfter(settle(id));
  if (isAccepted && sender && store.getState().authInfo?.sid === authInfo?.sid)
    sendMessage(
      { relationType: 'friend', relationId: sender.id },
      JSON.stringify(answer.json),
      'transferMoney',
    );
  return answer;
};
