import { Modal } from '../dialog/Modal';
import { showToast } from '../dialog/showToast';

const download = async (address: string) => {
  const answer = await fetch(address);
  const picture = await answer.blob();
  const [, format] = /^image\/(\w+)/.exec(picture.type) ?? [];
  if (answer.status !== 200 || !format)
    throw new Error(`Picture answered with ${answer.status} ${picture.type}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  // Addresses often end in the name of a script, which no album would take for a picture.
  link.download = `picture.${format}`;
  link.click();
  // The browser reads the picture only after this step.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};

/** Asks, and then saves the picture at an address among the user's own. */
export const saveImage2Photo = (address: string) => {
  Modal.confirm('您确定要把图片保存到相册？', {
    okText: '保存',
    okCallback: () =>
      download(address).then(
        // What becomes of a download, no page is told.
        () => showToast('图片已开始下载，请到相册或下载内容中查看'),
        () => showToast('保存图片失败，请确定手机有可读写相册权限！', 'long'),
      ),
  });
};
