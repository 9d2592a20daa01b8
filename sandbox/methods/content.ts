import { type Methods, open } from './method';

export const contentMethods: Methods = {
  'get.adv': open(['code'], () => []),
};
