import { orElse, readFlag, readLabel, readSwitch } from '../json/read';
import { record } from '../json/record';

/** The settings of the registration form. */
export interface UserRegisterConfig extends ReturnType<typeof UserRegisterConfig.fromJson> {}
export const UserRegisterConfig = {
  fromJson: record({
    /** Only `false` closes the registration. */
    openUserRegister: orElse(readFlag, true),
    openCaptcha: readSwitch,
    openAgent: readSwitch,
    /** Whether a referrer is required. Absent if the form has no such field. */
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
