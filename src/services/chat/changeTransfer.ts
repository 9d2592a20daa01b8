import { debugLog } from '../../device/debugLog';
import type { JsonMap } from '../../domain/json/parseJson';
import { eventBus } from '../../store/eventBus';
import { RefreshMessageEvent } from '../../store/events/ChatEvents';
import { chatHistory } from './chatHistory';

/** Shows the new state of a transfer in open conversations, and stores it in the transfer's message. */
export const changeTransfer = async (uuid: string, json: JsonMap) => {
  eventBus.post(new RefreshMessageEvent(uuid, JSON.stringify(json)));
  try {
    await chatHistory.changeContent(uuid, json);
  } catch {
    debugLog('the message of a transfer could not be changed');
  }
};
