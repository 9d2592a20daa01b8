import { debugLog } from '../../device/debugLog';
import type { JsonMap } from '../../domain/json/parseJson';
import { eventBus } from '../../store/eventBus';
import { FriendMessageEvent, GroupMessageEvent } from '../../store/events/ChatEvents';
import { chatHistory } from './chatHistory';

/**
 * Writes what has become of a transfer into the message that carries it, and then tells open lists. Nothing happens where
 * the device doesn't have that message.
 */
export const changeTransfer = async (uuid: string, json: JsonMap) => {
  try {
    const changed = await chatHistory.changeContent(uuid, () => JSON.stringify(json));
    if (!changed) return;
    const message = { ...changed, isSendOk: 1 };
    eventBus.post(
      'groupId' in message ? new GroupMessageEvent(message) : new FriendMessageEvent(message),
    );
  } catch {
    debugLog('the message of a transfer could not be changed');
  }
};
