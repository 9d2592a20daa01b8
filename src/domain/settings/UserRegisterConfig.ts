import { orElse, readFlag, readLabel, readSwitch } from '../json/read';
import { record } from '../json/record';

/** What the registration form asks for. */
export interface UserRegisterConfig extends ReturnType<typeof UserRegisterConfig.fromJson> {}
export const UserRegisterConfig = {
  fromJson: record({
    /** Only false closes the registration. */
    openUserRegister: orElse(readFlag, true),
    openCaptcha: readSwitch,
    openAgent: readSwitch,
    /** The referrer is required, or optional; absent when the form has no such field. */
    forceAgent: readFlag,
    requiredTrueName: readSwitch,
    requiredQq: readSwitch,
    requiredWeixin: readSwitch,
    requiredMobile: readSwitch,
    requiredEmail: readSwitch,
    openRemindText: readSwitch,
    remindText: readLabel,
  }),
};
