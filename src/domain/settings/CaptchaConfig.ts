import { readLabel, readSwitch } from '../json/read';
import { record } from '../json/record';

/** Whether dynamic codes are required, and where to get the authenticator app. */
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
