/*
 * Offers a button for each kind of dialog, toast, sheet and preview, plus a popup menu and a
 * payment that can fail. The simple cases sit in samples, where the key is the button's text and
 * the value its click handler. The popup menu stands apart because it needs the clicked button as
 * its anchor.
 */
import { useState } from 'react';
import { pageStack } from '../../src/navigation/pageStack';
import { OapError } from '../../src/server/OapError';
import { Button } from '../../src/ui/Button';
import { openConfirmDialog } from '../../src/ui/dialog/ConfirmDialog';
import { Modal } from '../../src/ui/dialog/Modal';
import { showPopupMenu } from '../../src/ui/dialog/showPopupMenu';
import { showToast } from '../../src/ui/dialog/showToast';
import { openImagePreview } from '../../src/ui/picture/ImagePreview';
import { saveImage2Photo } from '../../src/ui/picture/saveImage2Photo';
import { useAction } from '../../src/ui/useAction';
import styles from './Dialogs.module.css';

const notice =
  '为了您的账号和资金安全，在线客服人员不会主动索取任何密码信息。如有疑问，请在工作时间内与我们联系。';

const samples: Record<string, () => void> = {
  一句话: () => Modal.alert('签到成功'),
  标题: () => Modal.alert(notice, { title: '安全提示' }),
  询问: () => Modal.confirm('确定要退出登录?', { okCallback: () => showToast('已退出') }),
  // The text is HTML here, with a paragraph and a coloured bold part, unlike the plain strings
  // above.
  网页文字: () =>
    Modal.confirm2('<p>转出后<b style="color:red">不能撤回</b>，请核对金额。</p>', {
      title: '转账',
      okText: '继续',
      cancelCallback: () => {},
    }),
  图片: () => openImagePreview('/src/ui/pictures/logo.svg'),
  // The path of a picture that doesn't exist, to show the preview when loading fails.
  没有图片: () => openImagePreview('/missing.png'),
  等待: () => Modal.loading(),
  // The alert is chained to loadingWhile, so it opens only once the promise that loadingWhile
  // returns is fulfilled, after the three seconds of waiting.
  等待三秒: () =>
    Modal.loadingWhile(new Promise((resolve) => setTimeout(resolve, 3000)), {
      text: '正在提交订单...',
      barrierDismissible: false,
    }).then(() => Modal.alert('投注成功，祝您中奖')),
  投注提示: () =>
    openConfirmDialog({
      title: '提示',
      body: <p className={styles.body}>本期已截止，是否投注到下一期？</p>,
      cancleText: '取消',
    }),
  下方: () => Modal.open(<p className={styles.body}>分享</p>, { frame: 'sheet' }),
  短提示: () => showToast('复制成功'),
  长提示: () => showToast('对不起，试玩账号不能使用此功能，请先登录', 'long'),
};

/** For the browser's console and for tests. */
Object.assign(globalThis, { Modal, openConfirmDialog, pageStack, saveImage2Photo, showToast });

/** Pays after half a second. Every second payment is rejected. */
const Payment = () => {
  // Counts attempts, not successes, since it goes up before the outcome is known.
  const [sent, setSent] = useState(0);
  // Works with the value of sent from the render that made this function; setSent doesn't change
  // it within the run. The first payment sees 0 and succeeds, the second sees 1 and throws, the
  // third sees 2 and succeeds.
  const pay = useAction(async () => {
    setSent(sent + 1);
    await new Promise((resolve) => setTimeout(resolve, 500));
    if (sent % 2) throw new OapError('error_not_enough_balance', '余额不足');
    Modal.alert('已付款');
  });
  return (
    <>
      <Button isBusy={pay.isBusy} onClick={() => pay.run()}>
        付款
      </Button>
      <output>已发送{sent}次</output>
    </>
  );
};

/**
 * The buttons appear in the order in which samples lists them.
 */
export const Dialogs = () => (
  <div className={styles.list}>
    {Object.entries(samples).map(([name, open]) => (
      <Button key={name} look="outlined" onClick={open}>
        {name}
      </Button>
    ))}
    <Button
      look="outlined"
      onClick={(event) =>
        showPopupMenu({
          anchor: event.currentTarget,
          items: ['复制', '粘贴'],
          onClickMenu: (item) => showToast(item),
        })
      }
    >
      菜单
    </Button>
    <Payment />
  </div>
);
