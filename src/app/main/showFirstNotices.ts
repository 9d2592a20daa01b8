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

/** One prompt after the other; a page that one opens lies over the next, which waits there for the return. */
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

const checkWeakSecurity = async () => {
  if (!store.getState().isLogin || RuntimeData.get('alreadyShowWeakPasswordAlert')) return;
  RuntimeData.set('alreadyShowWeakPasswordAlert', true);
  // The member isn't told of a failure: nothing was asked for, and the next start checks again.
  const { value = [] } = await weakSecurity.load();
  showPrompts(value);
};

const loadNoticeAlert = () =>
  import('../../pages/home/NoticeAlert').then(
    (file) => file.NoticeAlert,
    () => debugLog('the notices could not be fetched'),
  );

/** Once in a run: the platform's notices, then what the member should do for the account's security. */
export const showFirstNotices = async () => {
  const { isLogin, homeState } = store.getState();
  if (!RuntimeData.get('alreadyShowNoticeAlert')) {
    if (!isLogin && asksForLogin(homeState.sitekey)) return;
    const NoticeAlert = await loadNoticeAlert();
    // Another page may have come over the main screen meanwhile; then they wait for the return.
    const isMainOnTop = pageStack.getPages().at(-1)?.name === 'MainApp';
    if (!NoticeAlert || !isMainOnTop || RuntimeData.get('alreadyShowNoticeAlert')) return;
    RuntimeData.set('alreadyShowNoticeAlert', true);
    await new Promise<void>((resolve) => {
      Modal.open(createElement(NoticeAlert), { label: '公告', onClose: resolve });
    });
  }
  checkWeakSecurity();
};
