import { HostShell } from '../../device/HostShell';
import { toBase64 } from '../../device/toBase64';
import { Modal } from '../dialog/Modal';
import { showToast } from '../dialog/showToast';

const startDownload = (picture: Blob, format: string) => {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  // Without an extension, albums don't recognise the file as a picture.
  link.download = `picture.${format}`;
  link.click();
  // The browser reads the file after this function has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};

/** Returns the message to show. */
const save = async (address: string) => {
  const answer = await fetch(address);
  const picture = await answer.blob();
  const [, format] = /^image\/(\w+)/.exec(picture.type) ?? [];
  if (answer.status !== 200 || !format)
    throw new Error(`Picture answered with ${answer.status} ${picture.type}`);
  // Web views ignore downloads.
  if (HostShell.isPresent) {
    await HostShell.call('savePicture', { type: picture.type, data: await toBase64(picture) });
    return '保存图片成功，请到相册中查看';
  }
  startDownload(picture, format);
  // Pages can't see whether a download succeeds.
  return '图片已开始下载，请到相册或下载内容中查看';
};

/** Saves the picture at an address after a confirmation. */
export const saveImage2Photo = (address: string) => {
  Modal.confirm('您确定要把图片保存到相册？', {
    okText: '保存',
    okCallback: () =>
      save(address).then(
        (message) => showToast(message),
        () => showToast('保存图片失败，请确定手机有可读写相册权限！', 'long'),
      ),
  });
};
