import { OauthApi } from '../../server/apis/OauthApi';
import { shareLoad } from '../../store/shareLoad';

const prefix = 'data:image/png;base64,';

const loadPicture = async () => {
  const answer = await OauthApi.getCaptcha();
  const picture = new Image();
  picture.src = prefix + answer.replaceAll(prefix, '');
  await picture.decode();
  return picture.src;
};

/** The picture code as a data URL. All forms share it, because the server expects the code of the latest picture. */
export const captcha = shareLoad(loadPicture, { isPublic: true });
