import { AdvAdvertisement } from '../../domain/content/AdvAdvertisement';
import { asListOf } from '../../domain/json/read';
import { HttpUtil } from '../HttpUtil';

export const AdvApi = {
  /** The home page's banners or the notices. */
  getAdv: (code: 'index_slider' | 'public_notice') =>
    HttpUtil.call('get.adv', '1.0', { code }, asListOf(AdvAdvertisement.fromJson)),
};
