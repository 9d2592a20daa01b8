import { AdvApi } from '../server/apis/AdvApi';
import { shareLoad } from '../store/shareLoad';

/** The banners of the home page. `content` is the address of the picture. */
export const banners = shareLoad(() => AdvApi.getAdv('index_slider'), { isPublic: true });

/** The platform's notices. */
export const notices = shareLoad(() => AdvApi.getAdv('public_notice'), { isPublic: true });
