import { OauthApi } from '../../server/apis/OauthApi';
import { shareLoad } from '../../store/shareLoad';

/** The server's prompts about the account's security, in order. */
export const weakSecurity = shareLoad(OauthApi.checkWeakSecurity);
