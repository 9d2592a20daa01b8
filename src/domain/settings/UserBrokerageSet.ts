import type { Json } from '../json/parseJson';
import { asMap, readLabel, readSwitch } from '../json/read';

/** The agents' programme. Its texts hold places such as {account} and {url}. */
export interface UserBrokerageSet {
  readonly isOpen: boolean;
  readonly url: string;
  readonly registerCopyText: string;
  readonly spreadCopyText: string;
  readonly introduction: string;
}

export const UserBrokerageSet = {
  fromJson(json: Json): UserBrokerageSet {
    const map = asMap(json);
    return {
      isOpen: readSwitch(map, 'isOpen'),
      url: readLabel(map, 'url'),
      registerCopyText: readLabel(map, 'registerCopyText'),
      spreadCopyText: readLabel(map, 'spreadCopyText'),
      introduction: readLabel(map, 'introduction'),
    };
  },
};
