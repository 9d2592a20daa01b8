import { debugLog } from '../../device/debugLog';
import type { JsonMap } from '../../domain/json/parseJson';
import { eventBus } from '../../store/eventBus';
import { chatHistory } from './chatHistory';
import { createMessageEvent } from './createMessageEvent';

/** Puts the new state of a transfer into its message, if the device has it, and updates open conversations. */
export const changeTransfer = async (uuid: string, json: JsonMap) => {
  try {
    const changed = await chatHistory.changeContent(uuid, () => JSON.stringify(json));
    if (!changed) return;
    const message = { ...changed, isSendOk: 1 };
    eventBus.post(createMessageEvent(message));
  } catch {
    debugLog('the message of a transfer could not be changed');
  }
};
