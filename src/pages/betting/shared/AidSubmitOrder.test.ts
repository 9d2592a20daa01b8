// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { RefreshAuthInfoAction } from '../../../store/slices/authInfo';
import { store } from '../../../store/store';
import { AidSubmitOrder } from './AidSubmitOrder';
import { openNotice } from './openNotice';

vi.mock('./openNotice', () => ({ openNotice: vi.fn() }));

it.each([
  ['the buyer, also after a new login', { id: '1', sid: 'S2' }, 1],
  ['nobody else who has logged in meanwhile', { id: '2', sid: 'S2' }, 0],
  ['no visitor', {}, 0],
])('tells of a success to %s', async (_, login, notices) => {
  vi.mocked(openNotice).mockClear();
  store.dispatch(RefreshAuthInfoAction({ id: '1', sid: 'S1', loginTime: 0 }));
  const telling = AidSubmitOrder.tellResult(Promise.resolve({ kind: 'placed' }));
  store.dispatch(RefreshAuthInfoAction({ ...login, loginTime: 0 }));
  // Whoever it is, what is sold isn't to be offered again.
  expect(await telling).toBe(true);
  expect(openNotice).toHaveBeenCalledTimes(notices);
});
