import type { ComponentType } from 'react';
import { debugLog } from '../device/debugLog';
import type { PageArgs, PageName } from '../navigation/Pages';
import { wait } from '../services/startUp/timeLimit';
import { createObservable } from '../store/observable';

/** The main screen isn't fetched: it comes with the client. */
export type FetchedPage = Exclude<PageName, 'MainApp'>;

interface PageEntry<N extends FetchedPage> {
  /** What the title bar says from the tap on; the page itself can say more. */
  readonly title: string | ((args: PageArgs<N>) => string);
  /** It takes the whole screen, however wide that is, without a title bar. */
  readonly isFullScreen?: true;
  readonly load: () => Promise<ComponentType<PageArgs<N>>>;
}
export type PageTable = { readonly [N in FetchedPage]: PageEntry<N> };

/** The table grows with every page, so it too comes after the first screen. */
export const pageTable = createObservable<PageTable | undefined>(undefined);
const loads = new Map<FetchedPage, Promise<ComponentType<object>>>();

const loadTable = async (): Promise<PageTable> => {
  const { pages } = await import('./pages');
  pageTable.set(pages);
  return pages;
};

const fetchPage = async (name: FetchedPage) => {
  try {
    return (await (await loadTable())[name].load()) as ComponentType<object>;
  } catch (error) {
    // The next one who needs it tries again.
    loads.delete(name);
    throw error;
  }
};

/** The component of a page, fetched once. */
export const loadPage = (name: FetchedPage): Promise<ComponentType<object>> => {
  const load = loads.get(name) ?? fetchPage(name);
  loads.set(name, load);
  return load;
};

const waitForIdle = () =>
  new Promise<unknown>((resolve) => {
    // Safari can't say when it is idle.
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, 300);
  });

/** A page that has just opened is idle too while it waits for its content, which comes first. */
const SETTLING_MS = 500;

/** Fetches what is one tap away from a page while the phone has nothing else to do, so that it opens at once. */
export const loadPagesAhead = async (from: PageName) => {
  try {
    await wait(SETTLING_MS);
    await waitForIdle();
    const { nextPages } = await import('./pages');
    for (const name of nextPages[from] ?? []) {
      await waitForIdle();
      await loadPage(name);
    }
  } catch {
    debugLog('the next pages are fetched when they are needed');
  }
};
