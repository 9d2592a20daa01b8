// @vitest-environment jsdom
import { act, useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { pageStack } from '../navigation/pageStack';
import { DialogHost } from '../ui/dialog/DialogHost';
import { Modal } from '../ui/dialog/Modal';
import { useIsSeen } from '../ui/page/Kept';
import { PageStack } from './PageStack';
import { type PageTable, setPageTable } from './pageLoader';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
// What jsdom lacks of dialogs.
Object.assign(HTMLDialogElement.prototype, {
  showModal(this: HTMLDialogElement) {
    this.open = true;
  },
  close(this: HTMLDialogElement) {
    this.open = false;
  },
});

/** Written as any page is: it works from its opening to its closing. */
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

it('lets a page and its dialog live on under other pages, and ends them once when the page closes', async () => {
  vi.useFakeTimers();
  const onDialogClose = vi.fn();
  setPageTable({
    MainApp: async () => BlankPage,
    About: async () => CountingPage,
    Login: async () => BlankPage,
  } as Partial<PageTable> as PageTable);
  const place = document.body.appendChild(document.createElement('div'));
  const texts = () => [...place.querySelectorAll('p')].map((element) => element.textContent);
  const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  const open = async (name: 'MainApp' | 'About' | 'Login') => {
    await act(async () => void pageStack.open(name, {}, 'onTop'));
    // The end of the page's way in, which jsdom doesn't play.
    const page = place.children[pageStack.getPages().length - 1];
    await act(async () => page?.dispatchEvent(new Event('animationend', { bubbles: true })));
  };

  await act(async () =>
    createRoot(place).render(
      <>
        <PageStack />
        <DialogHost />
      </>,
    ),
  );
  await open('MainApp');
  await open('About');
  await act(async () => void Modal.open(<Counter onClose={onDialogClose} />));
  const dialog = place.querySelector('dialog');
  await wait(1000);
  expect(texts()).toEqual(['1 seen', '1 seen']);

  await open('Login');
  expect(dialog?.open).toBe(false);
  await wait(5000);
  expect(texts()).toEqual(['6 unseen', '6 unseen']);

  await act(async () => pageStack.close(pageStack.getPages().at(-1)?.key ?? 0));
  expect(dialog?.open).toBe(true);
  expect(texts()).toEqual(['6 seen', '6 seen']);
  expect(onPageClose).not.toHaveBeenCalled();
  expect(onDialogClose).not.toHaveBeenCalled();

  await act(async () => pageStack.close(pageStack.getPages().at(-1)?.key ?? 0));
  await wait(1000);
  expect(texts()).toEqual([]);
  expect(onPageClose).toHaveBeenCalledOnce();
  expect(onDialogClose).toHaveBeenCalledOnce();
});
