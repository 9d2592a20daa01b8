import { chatHistory } from '../../../services/chat/chatHistory';
import { Modal } from '../../../ui/dialog/Modal';

/** Deletes messages from this device after a confirmation. */
export const deleteMessages = (uuids: readonly string[], onEnd?: () => void) =>
  Modal.confirm('你确定要删除吗？', {
    okCallback: () => chatHistory.deleteMessages(uuids).finally(onEnd),
  });
