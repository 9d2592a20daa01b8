// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';

const conversation = { relationType: 'friend', relationId: '8' } as const;

/** Loads fresh modules, as a reload of the tab does. */
const load = async () => {
  vi.resetModules();
  const [{ drafts }, { logOut }, { store }, { RefreshAuthInfoAction }] = await Promise.all([
    import('./drafts'),
    import('../account/logOut'),
    import('../../store/store'),
    import('../../store/slices/authInfo'),
  ]);
  const logIn = (id: string) =>
    store.dispatch(RefreshAuthInfoAction({ id, sid: `S${id}`, loginTime: 0 }));
  logIn('7');
  return { drafts, logIn, logOut };
};

it('keeps a draft for its writer when the tab reloads, until the logout', async () => {
  const draft = { text: '@阿明 明天见', mentions: new Map([['9', '阿明']]) };
  (await load()).drafts.keep(conversation, draft);
  const { drafts, logIn, logOut } = await load();
  expect(drafts.find(conversation)).toEqual(draft);
  logIn('8');
  expect(drafts.find(conversation).text).toBe('');
  logIn('7');
  expect(drafts.find(conversation)).toEqual(draft);
  logOut();
  expect(drafts.find(conversation).text).toBe('');
  expect(sessionStorage).toHaveLength(0);
});
