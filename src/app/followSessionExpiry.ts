import { HostShell } from '../device/HostShell';
import { getSettings } from '../device/settings';
import { pageStack } from '../navigation/pageStack';
import { RouteHelper } from '../navigation/RouteHelper';
import { isSessionEnd } from '../server/OapError';
import { logOut } from '../services/account/logOut';
import { eventBus } from '../store/eventBus';
import { EventData, listenToEventData } from '../store/events/EventData';
import { HttpErrorEvent } from '../store/events/HttpErrorEvent';
import { Modal } from '../ui/dialog/Modal';

const okCallbackAction = 'expireSessionCallback';

const chooseText = (code: string) =>
  code === 'expire_session'
    ? '您的账号已在其它设备登录，请勿重复登录'
    : '您的登录信息已过期，请重新登录';

/** The main screen that has been told: however many calls fail on it, there is one alert. */
let toldKey: number | undefined;

/** The alert also goes when its page does; then another one has taken the place, or maintenance has begun. */
const returnHome = () => {
  if (pageStack.getPages().length > 0) RouteHelper.pushWidget('MainApp', { index: 0 });
};

/** Above a running native game only the host's own alert can be seen. */
const showAlert = (message: string) => {
  if (HostShell.isPresent && getSettings().platform === 'android')
    HostShell.tell('showGlobalAlert', { title: '提示', message, okCallbackAction });
  else Modal.alert(message, { barrierDismissible: false, onClose: returnHome });
};

const endSession = ({ code }: HttpErrorEvent) => {
  const mainKey = pageStack.getPages()[0]?.key;
  // Before the main screen stands, nobody has seen the login that ends here.
  if (!isSessionEnd(code) || mainKey === undefined) return;
  logOut();
  HostShell.tell('leaveEgretGame');
  HostShell.tell('leavePGGame');
  if (toldKey === mainKey) return;
  toldKey = mainKey;
  showAlert(chooseText(code));
};

/** Ends a login that the server has ended, tells the member once, and starts over on the home page. */
export const followSessionExpiry = () => {
  eventBus.listen(HttpErrorEvent, endSession);
  listenToEventData(EventData.EventKey_GlobalAlertCallbackEvent, ({ callback }) => {
    if (callback === okCallbackAction) returnHome();
  });
};
