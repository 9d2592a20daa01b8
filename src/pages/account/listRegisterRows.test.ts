import { expect, it } from 'vitest';
import { UserRegisterConfig } from '../../domain/settings/UserRegisterConfig';
import { listRegisterRows } from './listRegisterRows';

const always = ['account', 'loginPassword', 'confirmPassword'];

it.each([
  ['nothing else', {}, always],
  ['a required referrer first', { openAgent: true, forceAgent: true }, ['agentAccount', ...always]],
  [
    'an optional referrer near the end',
    { openAgent: true, forceAgent: false, requiredQq: true, openCaptcha: true },
    [...always, 'contactQQ', 'agentAccount?', 'captcha'],
  ],
  [
    "no referrer if the server doesn't say whether one is required",
    { openAgent: true, requiredMobile: true, requiredEmail: true },
    [...always, 'contactMobile', 'contactEmail'],
  ],
  [
    'a field only if its setting is exactly true',
    { requiredTrueName: true, requiredWeixin: 'true', openAgent: 1, forceAgent: true },
    [...always, 'trueName'],
  ],
])('asks for %s', (_, settings, names) => {
  const rows = listRegisterRows(UserRegisterConfig.fromJson(settings));
  expect(rows.map(({ name, check }) => (check?.('') ? name : `${name}?`))).toEqual(names);
});
