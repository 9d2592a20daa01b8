import { readLabel, readSwitch } from '../json/read';
import { record } from '../json/record';

/** Dynamic codes: whether they are required, and where the authenticator app comes from. */
export interface CaptchaConfig extends ReturnType<typeof CaptchaConfig.fromJson> {}
export const CaptchaConfig = {
  fromJson: record({
    openDynamicCaptcha: readSwitch,
    androidDownloadUrl: readLabel,
    iosDownloadUrl: readLabel,
    installExplainUrl: readLabel,
    /** HTML. */
    explainText: readLabel,
  }),
};
