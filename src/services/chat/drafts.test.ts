// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';

const conversation = { relationType: 'friend', relationId: '8' } as const;

/** Loads fresh modules, as a reload of the tab does. */
const load = async () => {
  vi.resetModules();
  const [{ drafts }, { logOut }] = await Promise.all([
    import('./drafts'),
    import('../account/logOut'),
  ]);
  return { drafts, logOut };
};

it('keeps a draft when the tab reloads, until the logout', async () => {
  const draft = { text: '@阿明 明天见', mentions: new Map([['9', '阿明']]) };
  (await load()).drafts.keep(conversation, draft);
  const { drafts, logOut } = await load();
  expect(drafts.find(conversation)).toEqual(draft);
  logOut();
  expect(drafts.find(conversation).text).toBe('');
  expect(sessionStorage).toHaveLength(0);
});
