import type { Json } from '../json/parseJson';
import { asMap, readFlag, readLabel, readSwitch } from '../json/read';

/** What the registration form asks for. */
export interface UserRegisterConfig {
  /** Only false closes the registration. */
  readonly openUserRegister: boolean;
  readonly openCaptcha: boolean;
  readonly openAgent: boolean;
  /** The referrer is required, or optional; absent when the form has no such field. */
  readonly forceAgent?: boolean | undefined;
  readonly requiredTrueName: boolean;
  readonly requiredQq: boolean;
  readonly requiredWeixin: boolean;
  readonly requiredMobile: boolean;
  readonly requiredEmail: boolean;
  readonly openRemindText: boolean;
  readonly remindText: string;
}

export const UserRegisterConfig = {
  fromJson(json: Json): UserRegisterConfig {
    const map = asMap(json);
    return {
      openUserRegister: readFlag(map, 'openUserRegister') ?? true,
      openCaptcha: readSwitch(map, 'openCaptcha'),
      openAgent: readSwitch(map, 'openAgent'),
      forceAgent: readFlag(map, 'forceAgent'),
      requiredTrueName: readSwitch(map, 'requiredTrueName'),
      requiredQq: readSwitch(map, 'requiredQq'),
      requiredWeixin: readSwitch(map, 'requiredWeixin'),
      requiredMobile: readSwitch(map, 'requiredMobile'),
      requiredEmail: readSwitch(map, 'requiredEmail'),
      openRemindText: readSwitch(map, 'openRemindText'),
      remindText: readLabel(map, 'remindText'),
    };
  },
};
