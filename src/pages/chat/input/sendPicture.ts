import { debugLog } from '../../../device/debugLog';
import { shrinkPicture } from '../../../device/shrinkPicture';
import { toBase64 } from '../../../device/toBase64';
import type { Conversation } from '../../../domain/chat/Conversation';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { sendMessage } from '../../../services/chat/sendMessage';
import { Modal } from '../../../ui/dialog/Modal';
import { showToast } from '../../../ui/dialog/showToast';

const largestSize = { width: 750, height: 1334 };

const upload = async (picture: Blob) => {
  const base64File = await toBase64(await shrinkPicture(picture, largestSize));
  const path = await ChatImApi.uploadChatImages(base64File);
  if (!path) throw new Error('The server has kept no picture');
  return path;
};

/** The message goes out once the server has the picture; if that fails, there is none. */
export const sendPicture = async (conversation: Conversation, picture: Blob) => {
  try {
    const path = await Modal.loadingWhile(upload(picture), { text: '图片上传中，请稍后...' });
    sendMessage(conversation, path, 'image');
  } catch {
    debugLog('a picture could not be sent');
    showToast('发送图片失败，请重试', 'long');
  }
};
