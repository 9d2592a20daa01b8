import type { AuthInfo } from '../../domain/account/AuthInfo';
import { RouteHelper } from '../../navigation/RouteHelper';
import { eventBus } from '../../store/eventBus';
import { RefreshAuthInfoEvent } from '../../store/events/RefreshAuthInfoEvent';

/** Hands the new login over and starts anew on a tab of the main screen, with nothing below it. */
export const startLogin = (authInfo: AuthInfo, index: number) => {
  eventBus.post(new RefreshAuthInfoEvent(authInfo));
  // Events arrive a turn later, and the main screen chooses its tab by the login.
  setTimeout(() => RouteHelper.pushWidget('MainApp', { index }), 0);
};
