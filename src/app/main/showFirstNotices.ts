import { createElement } from 'react';
import { debugLog } from '../../device/debugLog';
import { RuntimeData } from '../../device/RuntimeData';
import type { WeakSecurityPrompt } from '../../domain/account/WeakSecurityPrompt';
import { pageStack } from '../../navigation/pageStack';
import { RouteHelper } from '../../navigation/RouteHelper';
import { weakSecurity } from '../../services/account/weakSecurity';
import { store } from '../../store/store';
import { Modal } from '../../ui/dialog/Modal';
import { asksForLogin } from './mainTabs';

const targets: Readonly<Record<string, () => void>> = {
  UpdatePassword: () => RouteHelper.pushWidget('UpdatePassword'),
  UpdateWithdrawPassword: () => RouteHelper.pushWidget('UpdateWithdrawPassword'),
  DynamicCaptchaSettings: () => RouteHelper.pushWidget('DynamicCaptchaSettings'),
};

/** Shows one prompt after the other. The page that a prompt opens covers the next prompt until the user returns. */
const showPrompts = ([prompt, ...others]: readonly WeakSecurityPrompt[]) => {
  if (!prompt || !['confirm', 'alert'].includes(prompt.dialogType)) return;
  Modal.confirm2(prompt.message, {
    title: prompt.title,
    okText: prompt.okText,
    okCallback() {
      showPrompts(others);
      targets[prompt.targetWidget]?.();
    },
    ...(prompt.dialogType === 'confirm'
      ? { cancelText: prompt.cancelText, cancelCallback: () => showPrompts(others) }
      : {}),
  });
};

const isMainOnTop = () => pageStack.getPages().at(-1)?.name === 'MainApp';

const checkWeakSecurity = async () => {
  const isDone = () => RuntimeData.get('alreadyShowWeakPasswordAlert') === true;
  if (!store.getState().isLogin || isDone()) return;
  const outcome = await weakSecurity.load();
  // Covered by another page or by maintenance, or after a logout, the prompts wait for the next main screen.
  if (outcome.status === 'dropped' || !isMainOnTop() || isDone()) return;
  RuntimeData.set('alreadyShowWeakPasswordAlert', true);
  // A failure isn't shown, since the user requested nothing. The next start checks again.
  if (outcome.status === 'loaded') showPrompts(outcome.value);
};

const loadNoticeAlert = () =>
  import('../../pages/home/NoticeAlert').then(
    (file) => file.NoticeAlert,
    () => debugLog('the notices could not be fetched'),
  );

/** Shows once per run the platform's notices, then the prompts about the account's security. */
export const showFirstNotices = async () => {
  const { isLogin, homeState } = store.getState();
  if (!RuntimeData.get('alreadyShowNoticeAlert')) {
    if (!isLogin && asksForLogin(homeState.sitekey)) return;
    const NoticeAlert = await loadNoticeAlert();
    // If another page has covered the main screen meanwhile, the notices wait for the return.
    if (!NoticeAlert || !isMainOnTop() || RuntimeData.get('alreadyShowNoticeAlert')) return;
    RuntimeData.set('alreadyShowNoticeAlert', true);
    await new Promise<void>((resolve) => {
      Modal.open(createElement(NoticeAlert), { label: '公告', onClose: resolve });
    });
  }
  checkWeakSecurity();
};
