import { debugLog } from '../../../device/debugLog';
import { shrinkPicture } from '../../../device/shrinkPicture';
import { toBase64 } from '../../../device/toBase64';
import type { Conversation } from '../../../domain/chat/Conversation';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { sendMessage } from '../../../services/chat/sendMessage';
import { showToast } from '../../../ui/dialog/showToast';
import { waitInBox } from '../../../ui/dialog/waitInBox';

const largestSize = { width: 750, height: 1334 };

const upload = async (picture: Blob) => {
  const base64File = await toBase64(await shrinkPicture(picture, largestSize));
  const path = await ChatImApi.uploadChatImages(base64File);
  if (!path) throw new Error('the server stored no picture');
  return path;
};

/**
 * Uploads a picture and then sends the message with it, unless the user has closed the progress box or left the page.
 */
export const sendPicture = async (conversation: Conversation, picture: Blob) => {
  try {
    const path = await waitInBox(upload(picture), '图片上传中，请稍后...');
    if (path) sendMessage(conversation, path, 'image');
    else showToast('图片未发送');
  } catch {
    debugLog('a picture could not be sent');
    showToast('发送图片失败，请重试', 'long');
  }
};
