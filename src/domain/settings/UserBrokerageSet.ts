import { readLabel, readSwitch } from '../json/read';
import { record } from '../json/record';

/** The agents' programme. Its texts contain placeholders such as {account} and {url}. */
export interface UserBrokerageSet extends ReturnType<typeof UserBrokerageSet.fromJson> {}
export const UserBrokerageSet = {
  fromJson: record({
    isOpen: readSwitch,
    url: readLabel,
    registerCopyText: readLabel,
    spreadCopyText: readLabel,
    introduction: readLabel,
  }),
};
