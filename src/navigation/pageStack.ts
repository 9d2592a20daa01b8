import { createObservable } from '../store/observable';
import { openLayer } from './layers';
import type { PageArgs, PageName, PageResult } from './Pages';

/** A page that is open, on top or covered. It keeps its state until it closes. */
export interface OpenPage<N extends PageName = PageName> {
  readonly key: number;
  readonly name: N;
  readonly args: PageArgs<N>;
}

interface Handle {
  /** What one step back does to the page; closing it, unless the page says otherwise. */
  onBack: () => void;
  readonly closeLayer: () => void;
  readonly resolve: (result: undefined) => void;
}

const pages = createObservable<readonly OpenPage[]>([]);
let lastKey = 0;
const handles = new Map<number, Handle>();

const setPages = (next: readonly OpenPage[]) => {
  for (const { key } of pages.get().filter((page) => !next.includes(page))) {
    handles.get(key)?.closeLayer();
    handles.get(key)?.resolve(undefined);
    handles.delete(key);
  }
  pages.set(next);
};

export type Placement = 'onTop' | 'replaceCurrent' | 'replaceRoot';

const place = (page: OpenPage, placement: Placement): readonly OpenPage[] => {
  if (placement === 'replaceRoot') return [page];
  return [...(placement === 'replaceCurrent' ? pages.get().slice(0, -1) : pages.get()), page];
};

/** The pages that lie one over the other. */
export const pageStack = {
  getPages: pages.get,
  has: (key: number) => handles.has(key),
  subscribe: pages.subscribe,

  /** Opens a page; gives what it is closed with, nothing when it goes without a result. */
  open<N extends PageName>(
    name: N,
    args: PageArgs<N>,
    placement: Placement,
  ): Promise<PageResult<N> | undefined> {
    lastKey += 1;
    const page: OpenPage<N> = { key: lastKey, name, args };
    return new Promise((resolve) => {
      const next = place(page, placement);
      setPages(next.slice(0, -1));
      const close = () => pageStack.close(page.key);
      handles.set(page.key, {
        onBack: close,
        closeLayer: openLayer(() => handles.get(page.key)?.onBack()),
        resolve,
      });
      setPages(next);
    });
  },

  /** Closes this page, wherever it lies; nothing when it has gone already. */
  close(key: number, result?: unknown) {
    handles.get(key)?.resolve(result as undefined);
    setPages(pages.get().filter((page) => page.key !== key));
  },

  /** Lets a page decide what one step back means while it is on screen. The result gives that back. */
  onBack(key: number, react: () => void) {
    const handle = handles.get(key);
    if (!handle) return () => {};
    const previous = handle.onBack;
    handle.onBack = react;
    return () => {
      handle.onBack = previous;
    };
  },

  /** Drops all pages, for a fresh start. */
  clear: () => setPages([]),
};
