import { createObservable } from '../store/observable';
import { listenToState } from '../store/store';
import { openLayer } from './layers';
import type { PageArgs, PageName, PageResult } from './Pages';

/** An open page, on top or covered. It keeps its state until it closes. */
export interface OpenPage<N extends PageName = PageName> {
  readonly key: number;
  readonly name: N;
  readonly args: PageArgs<N>;
  /** The page shows what belongs to the login, and closes with it. */
  readonly isOfLogin: boolean;
}

interface Handle {
  /** What one step back does. It closes the page unless the page decides otherwise. */
  onBack: () => void;
  readonly closeLayer: () => void;
  readonly resolve: (result: unknown) => void;
}

const pages = createObservable<readonly OpenPage[]>([]);
const handles = new Map<number, Handle>();
let lastKey = 0;

let queue: readonly (() => void)[] = [];
let isChanging = false;

/** Runs a change now or, inside a listener to another change, right after that one. */
const queueChange = (change: () => void) => {
  queue = [...queue, change];
  if (isChanging) return;
  isChanging = true;
  try {
    for (let [next] = queue; next; [next] = queue) {
      queue = queue.slice(1);
      next();
    }
  } finally {
    isChanging = false;
  }
};

/** Swaps the pages together with their handles, and only then notifies the listeners. */
const setPages = (next: readonly OpenPage[], added?: readonly [number, Handle]) => {
  for (const { key } of pages.get().filter((page) => !next.includes(page))) {
    const handle = handles.get(key);
    handles.delete(key);
    handle?.closeLayer();
    handle?.resolve(undefined);
  }
  if (added) handles.set(...added);
  pages.set(next);
};

const closeWhere = (isClosing: (page: OpenPage) => boolean) =>
  queueChange(() => {
    if (pages.get().some(isClosing)) setPages(pages.get().filter((page) => !isClosing(page)));
  });

export type Placement = 'onTop' | 'replaceCurrent' | 'replaceRoot';

const place = (page: OpenPage, placement: Placement): readonly OpenPage[] => {
  if (placement === 'replaceRoot') return [page];
  return [...(placement === 'replaceCurrent' ? pages.get().slice(0, -1) : pages.get()), page];
};

/** The open pages, the topmost one last. */
export const pageStack = {
  getPages: pages.get,
  subscribe: pages.subscribe,
  /** The key of the topmost page. It is 0 while there are no pages, as during maintenance. */
  getTopKey: () => pages.get().at(-1)?.key ?? 0,
  has: (key: number) => (key === 0 ? pages.get().length === 0 : handles.has(key)),

  /** Opens a page. The result is what the page closes with, or undefined. */
  open<N extends PageName>(
    name: N,
    args: PageArgs<N>,
    placement: Placement,
    isOfLogin = false,
  ): Promise<PageResult<N> | undefined> {
    lastKey += 1;
    const page: OpenPage<N> = { key: lastKey, name, args, isOfLogin };
    const close = () => pageStack.close(page.key);
    return new Promise((resolve) =>
      queueChange(() => {
        const closeLayer = openLayer(() => handles.get(page.key)?.onBack());
        const handle = { onBack: close, closeLayer, resolve: resolve as Handle['resolve'] };
        setPages(place(page, placement), [page.key, handle]);
      }),
    );
  },

  /** Closes a page, also a covered one. Does nothing if it has already closed. */
  close(key: number, result?: unknown) {
    handles.get(key)?.resolve(result);
    closeWhere((page) => page.key === key);
  },

  /** Lets a page decide what one step back does. Returns a function that undoes this. */
  onBack(key: number, react: () => void) {
    const handle = handles.get(key);
    if (!handle) return () => {};
    const previous = handle.onBack;
    handle.onBack = react;
    return () => {
      handle.onBack = previous;
    };
  },

  /** Closes all pages. */
  clear: () => closeWhere(() => true),
};

listenToState(
  ({ authInfo }) => authInfo?.sid,
  () => closeWhere(({ isOfLogin }) => isOfLogin),
);
