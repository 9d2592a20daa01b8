import { debugLog } from '../../device/debugLog';
import type { JsonMap } from '../../domain/json/parseJson';
import { eventBus } from '../../store/eventBus';
import { chatHistory } from './chatHistory';
import { createMessageEvent } from './createMessageEvent';

/** Puts the new state of a transfer into its message, if the device has it, and updates open conversations. */
export const changeTransfer = async (uuid: string, json: JsonMap) => {
  try {
    const message = await chatHistory.changeContent(uuid, json);
    if (message) eventBus.post(createMessageEvent({ ...message, isSendOk: 1 }));
  } catch {
    debugLog('the message of a transfer could not be changed');
  }
};
