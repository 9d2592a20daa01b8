import { HostShell } from '../device/HostShell';
import { getSettings } from '../device/settings';
import { pageStack } from '../navigation/pageStack';
import { RouteHelper } from '../navigation/RouteHelper';
import { HOME } from '../navigation/tabs';
import { isLoggingIn } from '../server/apis/OauthApi';
import { isSessionEnd } from '../server/OapError';
import { logOut } from '../services/account/logOut';
import { eventBus } from '../store/eventBus';
import { listenToEventData } from '../store/events/EventData';
import { HttpErrorEvent } from '../store/events/NoteEvents';
import { store } from '../store/store';
import { Modal } from '../ui/dialog/Modal';

const okCallbackAction = 'expireSessionCallback';

const chooseText = (code: string) =>
  code === 'expire_session'
    ? '您的账号已在其它设备登录，请勿重复登录'
    : '您的登录信息已过期，请重新登录';

/** Also runs when the alert closes with its page. During maintenance there are no pages. */
const returnHome = () => {
  if (pageStack.getPages().length > 0) RouteHelper.pushWidget('MainApp', { index: HOME });
};

/** A native game covers everything but the host's own alert. */
const showAlert = (message: string) => {
  if (HostShell.isPresent && getSettings().platform === 'android')
    HostShell.tell('showGlobalAlert', { title: '提示', message, okCallbackAction });
  else Modal.alert(message, { barrierDismissible: false, onClose: returnHome });
};

const endSession = ({ code }: HttpErrorEvent) => {
  if (!isSessionEnd(code)) return;
  const { isLogin } = store.getState();
  // The server refuses every call of an ended session, even the one that asks whether a maintenance has ended.
  logOut();
  HostShell.tell('leaveEgretGame');
  HostShell.tell('leavePGGame');
  // A login that the user has never seen ends without an alert: during the start, or if it couldn't be restored.
  const isSeen = isLogin && pageStack.getPages().length > 0;
  // A new login ends the last one. Closing the alert would close the login page before its answer.
  if (isSeen && !isLoggingIn()) showAlert(chooseText(code));
};

/** After the server has ended a session, logs out, alerts the member once and returns to the home page. */
export const followSessionExpiry = () => {
  eventBus.listen(HttpErrorEvent, endSession);
  listenToEventData('globalAlertCallbackEvent', ({ callback }) => {
    if (callback === okCallbackAction) returnHome();
  });
};
