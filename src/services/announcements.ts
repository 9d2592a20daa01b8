import { AdvApi } from '../server/apis/AdvApi';
import { shareLoad } from '../store/shareLoad';
import { RefreshHomeStateAction } from '../store/slices/homeState';
import { store } from '../store/store';

/** The pictures of the home page. */
export const banners = shareLoad(() => AdvApi.getAdv('index_slider'), {
  isPublic: true,
  takeOver(pictures) {
    const listHomeSliders = pictures.map(({ content }) => content);
    store.dispatch(RefreshHomeStateAction({ listHomeSliders }));
  },
});

/** What the platform tells everybody. */
export const notices = shareLoad(() => AdvApi.getAdv('public_notice'), {
  isPublic: true,
  takeOver: (listHomeMarqueeNotices) =>
    store.dispatch(RefreshHomeStateAction({ listHomeMarqueeNotices })),
});
