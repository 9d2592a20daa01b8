import type { Json } from '../json/parseJson';
import { asMap, readLabel, readSwitch } from '../json/read';

/** Dynamic codes: whether they are required, and where the authenticator app comes from. */
export interface CaptchaConfig {
  readonly openDynamicCaptcha: boolean;
  readonly androidDownloadUrl: string;
  readonly iosDownloadUrl: string;
  readonly installExplainUrl: string;
  /** HTML. */
  readonly explainText: string;
}

export const CaptchaConfig = {
  fromJson(json: Json): CaptchaConfig {
    const map = asMap(json);
    return {
      openDynamicCaptcha: readSwitch(map, 'openDynamicCaptcha'),
      androidDownloadUrl: readLabel(map, 'androidDownloadUrl'),
      iosDownloadUrl: readLabel(map, 'iosDownloadUrl'),
      installExplainUrl: readLabel(map, 'installExplainUrl'),
      explainText: readLabel(map, 'explainText'),
    };
  },
};
