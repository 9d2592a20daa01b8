import { beforeEach, expect, it, vi } from 'vitest';
import { type SharedLoad, shareLoad } from './shareLoad';
import { RefreshAuthInfoAction } from './slices/authInfo';
import { store } from './store';

const answers: ((text: string) => void)[] = [];
const ask = vi.fn(() => new Promise<string>((resolve) => answers.push(resolve)));
const answer = async (index: number, text: string) => {
  answers[index]?.(text);
  await Promise.resolve();
};
const logIn = (sid: string) =>
  store.dispatch(RefreshAuthInfoAction({ id: '1', sid, loginTime: 0 }));
const read = ({ state }: SharedLoad<string>) => state.get().value;

beforeEach(() => {
  answers.length = 0;
  ask.mockClear();
  logIn('S1');
});

it('sends one request for several components, and another one after a change', async () => {
  const taken: string[] = [];
  const load = shareLoad(ask, { takeOver: (text) => taken.push(text) });
  load.load();
  load.load();
  expect(ask).toHaveBeenCalledTimes(1);
  load.reload();
  load.load();
  expect(ask).toHaveBeenCalledTimes(2);
  await answer(0, 'old');
  expect(read(load)).toBeUndefined();
  await answer(1, 'new');
  expect(taken).toEqual(['new']);
  load.load();
  expect(ask).toHaveBeenCalledTimes(3);
  load.set('pushed');
  await answer(2, 'late');
  expect(load.state.get()).toEqual({ value: 'pushed', isLoading: false });
});

it('forgets a value with the login, unless the value is public', async () => {
  const own = shareLoad(ask);
  const common = shareLoad(ask, { isPublic: true });
  for (const load of [own, common]) load.load();
  for (const index of [0, 1]) await answer(index, 'first');
  own.reload();
  logIn('S2');
  expect([own, common].map(read)).toEqual([undefined, 'first']);
  own.load();
  expect(ask).toHaveBeenCalledTimes(4);
  await answer(2, 'of the earlier member');
  expect(read(own)).toBeUndefined();
  await answer(3, 'of this member');
  expect(read(own)).toBe('of this member');
});
