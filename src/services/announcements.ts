import { AdvApi } from '../server/apis/AdvApi';
import { shareLoad } from '../store/shareLoad';

/** The pictures of the home page; the content of each is its address. */
export const banners = shareLoad(() => AdvApi.getAdv('index_slider'), { isPublic: true });

/** What the platform tells everybody. */
export const notices = shareLoad(() => AdvApi.getAdv('public_notice'), { isPublic: true });
