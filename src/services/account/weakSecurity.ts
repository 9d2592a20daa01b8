import { OauthApi } from '../../server/apis/OauthApi';
import { shareLoad } from '../../store/shareLoad';

/** What the member should do for the account's security, as prompts in their order. */
export const weakSecurity = shareLoad(OauthApi.checkWeakSecurity);
