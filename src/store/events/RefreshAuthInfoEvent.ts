import type { AuthInfo } from '../../domain/account/AuthInfo';

/** Someone logged in, or out where no record comes along. */
export class RefreshAuthInfoEvent {
  constructor(readonly authInfo?: AuthInfo) {}
}
