import { chatHistory } from '../../../services/chat/chatHistory';
import { Modal } from '../../../ui/dialog/Modal';
import { showToast } from '../../../ui/dialog/showToast';

/** Deletes messages from this device after a confirmation. */
export const deleteMessages = (uuids: readonly string[], onEnd?: () => void) =>
  Modal.confirm('你确定要删除吗？', {
    okCallback: () =>
      chatHistory
        .deleteMessages(uuids)
        .catch(() => showToast('删除失败，请稍后重试'))
        .finally(onEnd),
  });
