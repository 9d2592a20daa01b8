import { OauthApi } from '../../server/apis/OauthApi';
import { createObservable } from '../../store/observable';
import { useObservable } from '../../store/useObservable';
import { useLoad } from '../useLoad';

const prefix = 'data:image/png;base64,';

/**
 * The address of the last picture that came. The server expects the code of that one from this client, whichever form
 * sends it, so all forms show the same.
 */
const lastPicture = createObservable<string | undefined>(undefined);

const loadPicture = async () => {
  const answer = await OauthApi.getCaptcha();
  const picture = new Image();
  picture.src = prefix + answer.replaceAll(prefix, '');
  await picture.decode();
  lastPicture.set(picture.src);
};

export interface Captcha {
  readonly picture: string | undefined;
  readonly isLoading: boolean;
  readonly hasFailed: boolean;
  /** Asks for a new picture. */
  readonly reload: () => void;
}

/** The picture code that the server wants to have read. A new one comes when the page opens. */
export const useCaptcha = (): Captcha => {
  const { isLoading, error, reload } = useLoad(loadPicture);
  const picture = useObservable(lastPicture);
  return { picture, isLoading, hasFailed: error !== undefined, reload };
};
