// @vitest-environment jsdom
import { act, useEffect, useState } from 'react';
import { expect, it, vi } from 'vitest';
import { pageStack } from '../navigation/pageStack';
import { mount } from '../testing/mount';
import { DialogHost } from '../ui/dialog/DialogHost';
import { Modal } from '../ui/dialog/Modal';
import { useIsSeen } from '../ui/page/Kept';
import { PageStack } from './PageStack';

// jsdom has no modal dialogs.
Object.assign(HTMLDialogElement.prototype, {
  showModal(this: HTMLDialogElement) {
    this.open = true;
  },
  close(this: HTMLDialogElement) {
    this.open = false;
  },
});

const Counter = ({ onClose }: { readonly onClose: () => void }) => {
  const [count, setCount] = useState(0);
  const isSeen = useIsSeen();
  useEffect(() => {
    const timer = setInterval(() => setCount((last) => last + 1), 1000);
    return () => {
      clearInterval(timer);
      onClose();
    };
  }, [onClose]);
  return <p>{`${count} ${isSeen ? 'seen' : 'unseen'}`}</p>;
};

const onPageClose = vi.fn();
const CountingPage = () => <Counter onClose={onPageClose} />;
const BlankPage = () => null;
vi.mock('./pages', () => ({
  pages: {
    OpenIndex: { title: '', load: async () => ({ OpenIndex: BlankPage }) },
    About: { title: '', load: async () => ({ About: CountingPage }) },
    Login: { title: '', load: async () => ({ Login: BlankPage }) },
  },
}));

it('keeps a covered page and its dialog running, and unmounts both when the page closes', async () => {
  vi.useFakeTimers();
  const onDialogClose = vi.fn();
  const { place } = await mount(
    <>
      <PageStack />
      <DialogHost />
    </>,
  );
  const texts = () => [...place.querySelectorAll('p')].map((element) => element.textContent);
  const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  /** Ends a transition, which jsdom doesn't play. */
  const settle = () =>
    act(async () => {
      const page = place.querySelector('[data-way]');
      page?.dispatchEvent(new Event('animationend', { bubbles: true }));
    });
  const open = async (name: 'OpenIndex' | 'About' | 'Login') => {
    await act(async () => void pageStack.open(name, {}, 'onTop'));
    await settle();
    // The content renders after the frame.
    await wait(50);
  };
  const close = () => act(async () => pageStack.close(pageStack.getPages().at(-1)?.key ?? 0));

  await open('OpenIndex');
  await open('About');
  await act(async () => void Modal.open(<Counter onClose={onDialogClose} />));
  const dialog = place.querySelector('dialog');
  await wait(1000);
  expect(texts()).toEqual(['1 seen', '1 seen']);

  await open('Login');
  expect(dialog?.open).toBe(false);
  await wait(5000);
  expect(texts()).toEqual(['6 unseen', '6 unseen']);

  await close();
  await settle();
  expect(dialog?.open).toBe(true);
  expect(texts()).toEqual(['6 seen', '6 seen']);
  expect(onPageClose).not.toHaveBeenCalled();
  expect(onDialogClose).not.toHaveBeenCalled();

  await close();
  await settle();
  await wait(1000);
  expect(texts()).toEqual([]);
  expect(onPageClose).toHaveBeenCalledOnce();
  expect(onDialogClose).toHaveBeenCalledOnce();

  await open('About');
  await act(async () => void pageStack.open('Login', {}, 'replaceCurrent'));
  expect(texts()).toEqual(['0 seen']);
  await settle();
  expect(texts()).toEqual([]);
});
