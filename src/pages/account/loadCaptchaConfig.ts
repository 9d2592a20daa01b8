import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { CaptchaConfigAction } from '../../store/slices/captchaConfig';
import { store } from '../../store/store';

/** Brings the settings of the dynamic code up to date for everyone who follows them. */
export const loadCaptchaConfig = async () => {
  const config = await SysConfigApi.getConfig('HAPPY_CAPTCHA_CONFIG');
  store.dispatch(CaptchaConfigAction(config));
  return config;
};
