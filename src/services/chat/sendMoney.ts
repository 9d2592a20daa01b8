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
  /** In thousandths, where it is certain how much the server takes. */
  readonly cost?: number | undefined;
}

let isPaying = false;

/**
 * Pays, and then hands the money over in the conversation. No other payment is made until the result is known: who has
 * left the page that hangs would pay twice.
 */
export const sendMoney = async ({ conversation, messageType, pay, cost }: Payment) => {
  if (isPaying) throw new OapError('busy', '正在提交，请稍候');
  const payer = store.getState().authInfo?.sid;
  isPaying = true;
  try {
    const { json } = await renewBalanceAfter(pay(), cost);
    // The next one who logs in doesn't speak for the payer.
    if (store.getState().authInfo?.sid === payer)
      sendMessage(conversation, JSON.stringify(json), messageType);
  } finally {
    isPaying = false;
  }
};
