import type { Conversation } from '../../domain/chat/Conversation';
import type { WithJson } from '../../domain/json/withJson';
import { OapError } from '../../server/OapError';
import { store } from '../../store/store';
import { renewBalanceAfter } from '../account/balance';
import { sendMessage } from './sendMessage';

interface Payment {
  readonly conversation: Conversation;
  readonly messageType: 'redPacket' | 'transferMoney';
  /** The one call that pays. Its answer becomes the message, as it came. */
  readonly pay: () => Promise<WithJson<unknown>>;
  /** What the server takes at most, in thousandths, where that is certain. */
  readonly cost?: number | undefined;
}

let isPaying = false;

/**
 * Pays, and then hands the money over in the conversation. No other payment is made until the result is known: who has
 * left the page that hangs would pay twice.
 */
export const sendMoney = async ({ conversation, messageType, pay, cost }: Payment) => {
  const { authInfo, chatUserInfo } = store.getState();
  // Nobody can speak before the chat has said who he is there.
  if (!chatUserInfo) throw new OapError('chat_closed', '聊天未连接，请稍后重试');
  if (isPaying) throw new OapError('busy', '正在提交，请稍候');
  isPaying = true;
  try {
    const { json } = await renewBalanceAfter(pay(), cost);
    // The next one who logs in doesn't speak for the payer.
    if (store.getState().authInfo?.sid === authInfo?.sid)
      sendMessage(conversation, JSON.stringify(json), messageType);
  } finally {
    isPaying = false;
  }
};
