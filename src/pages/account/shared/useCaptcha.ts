import { OauthApi } from '../../../server/apis/OauthApi';
import { useLoad } from '../../../ui/useLoad';

const prefix = 'data:image/png;base64,';

/** Gives the picture's address when the picture can be shown. */
const loadPicture = async () => {
  const answer = await OauthApi.getCaptcha();
  const picture = new Image();
  picture.src = prefix + answer.replaceAll(prefix, '');
  await picture.decode();
  return picture.src;
};

/** The picture code that the server wants to have read. */
export const useCaptcha = () => useLoad(loadPicture);
