import { readLabel } from '../json/read';
import { record } from '../json/record';

/** The user's profile. */
export interface BaseUserInfo extends ReturnType<typeof BaseUserInfo.fromJson> {}
export const BaseUserInfo = {
  fromJson: record({
    /** Country code, one blank and the number. */
    contactMobile: readLabel,
  }),
};
