// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { RefreshAuthInfoAction } from '../../../store/slices/authInfo';
import { store } from '../../../store/store';
import { getOverlays } from '../../../ui/dialog/overlays';
import { AidSubmitOrder } from './AidSubmitOrder';

it('asks a visitor once to log in, until they have', () => {
  const countQuestions = () => getOverlays().dialogs.filter(({ isLeaving }) => !isLeaving).length;
  AidSubmitOrder.showDialogGotoLogin();
  AidSubmitOrder.showDialogGotoLogin();
  expect(countQuestions()).toBe(1);
  store.dispatch(RefreshAuthInfoAction({ id: '7', sid: 'S1', loginTime: 0 }));
  expect(countQuestions()).toBe(0);
});
