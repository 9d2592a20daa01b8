import { expect, it } from 'vitest';
import { UserRegisterConfig } from '../../domain/settings/UserRegisterConfig';
import { listRegisterRows } from './listRegisterRows';

const always = ['account', 'loginPassword', 'confirmPassword'];

it.each([
  ['nothing else', {}, always],
  [
    'a referrer first, who must be named',
    { openAgent: true, forceAgent: true },
    ['agentAccount', ...always],
  ],
  [
    'a referrer near the end, who may be left out',
    { openAgent: true, forceAgent: false, requiredQq: true, openCaptcha: true },
    [...always, 'contactQQ', 'agentAccount?', 'captcha'],
  ],
  [
    'no referrer while it is unsaid whether one must be named',
    { openAgent: true, requiredMobile: true, requiredEmail: true },
    [...always, 'contactMobile', 'contactEmail'],
  ],
  [
    'only what is switched on by exactly true',
    { requiredTrueName: true, requiredWeixin: 'true', openAgent: 1, forceAgent: true },
    [...always, 'trueName'],
  ],
])('asks for %s', (_, settings, names) => {
  const rows = listRegisterRows(UserRegisterConfig.fromJson(settings));
  expect(rows.map(({ name, check }) => (check?.('') ? name : `${name}?`))).toEqual(names);
});
