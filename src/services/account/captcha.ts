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

/**
 * The address of the picture code that the server wants to have read. It expects the code of the last picture from this
 * client, whichever form sends it, so all show the same.
 */
export const captcha = shareLoad(loadPicture, { isPublic: true });
