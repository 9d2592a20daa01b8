// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from 'vitest';
import { keptOutcomes } from '../services/payments/keptOutcomes';
import { RefreshAuthInfoAction } from '../store/slices/authInfo';
import { store } from '../store/store';
import { Modal } from '../ui/dialog/Modal';
import { showKeptOutcomes } from './showKeptOutcomes';

/** The open dialogs, by their messages. */
const dialogs = new Map<string, () => void>();
vi.spyOn(Modal, 'alert').mockImplementation((message, options) => {
  const close = () => {
    dialogs.delete(message);
    options?.onClose?.();
  };
  dialogs.set(message, close);
  return { close };
});
const listMessages = () => [...dialogs.keys()];

const logIn = (id?: string) =>
  store.dispatch(RefreshAuthInfoAction({ loginTime: 0, ...(id && { id, sid: `S${id}` }) }));

beforeEach(() => {
  localStorage.clear();
  logIn('7');
  keptOutcomes.keepForLogin('payment.7.bet.1', { title: '投注', message: '投注成功' });
});

it('shows the outcome of a payment until its payer has read it', async () => {
  await showKeptOutcomes();
  await showKeptOutcomes();
  expect(listMessages()).toEqual(['投注成功']);
  logIn();
  expect(listMessages()).toEqual([]);
  logIn('7');
  await showKeptOutcomes();
  expect(listMessages()).toEqual(['投注成功']);
  dialogs.get('投注成功')?.();
  await showKeptOutcomes();
  expect(listMessages()).toEqual([]);
});

it('shows it to nobody else', async () => {
  const showing = showKeptOutcomes();
  logIn('8');
  await showing;
  await showKeptOutcomes();
  expect(listMessages()).toEqual([]);
});
