import type { ComponentType } from 'react';
import { debugLog } from '../device/debugLog';
import { wait } from '../device/timing';
import type { PageArgs, PageName } from '../navigation/Pages';
import { createObservable } from '../store/observable';
import { loadsAhead } from './loadsAhead';

/** The main screen is part of the client's own code. */
export type FetchedPage = Exclude<PageName, 'MainApp'>;

interface PageEntry<N extends FetchedPage> {
  /** Shown at once after the tap. The page can replace it. */
  readonly title: string | ((args: PageArgs<N>) => string);
  /** The page has no title bar and fills even a wide screen. */
  readonly isFullScreen?: true;
  /** The page's file, which exports the page by its name. */
  readonly load: () => Promise<{ readonly [Name in N]: ComponentType<PageArgs<N>> }>;
}
export type PageTable = { readonly [N in FetchedPage]: PageEntry<N> };

/** Loaded after the first screen, because the table grows with every page. */
export const pageTable = createObservable<PageTable | undefined>(undefined);
const loads = new Map<FetchedPage, Promise<ComponentType<object>>>();

const loadTable = async (): Promise<PageTable> => {
  const { pages } = await import('./pages');
  pageTable.set(pages);
  return pages;
};

const fetchPage = async <N extends FetchedPage>(name: N) => {
  try {
    const table = await loadTable();
    return (await table[name].load())[name] as ComponentType<object>;
  } catch (error) {
    // The next call retries.
    loads.delete(name);
    throw error;
  }
};

/** Loads the component of a page once. */
export const loadPage = (name: FetchedPage): Promise<ComponentType<object>> => {
  const load = loads.get(name) ?? fetchPage(name);
  loads.set(name, load);
  return load;
};

const waitForIdle = () =>
  new Promise<unknown>((resolve) => {
    // Safari has no requestIdleCallback.
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, 300);
  });

/** The phone is also idle while a new page waits for its own content, which has priority. */
const SETTLING_MS = 500;

const loadAhead = async (name: FetchedPage) => {
  loadsAhead.set(loadsAhead.get() + 1);
  try {
    await loadPage(name);
  } finally {
    loadsAhead.set(loadsAhead.get() - 1);
  }
};

/** Loads the pages that are one tap away while the phone is idle. */
export const loadPagesAhead = async (from: PageName) => {
  try {
    // At once, since it has the titles of the pages.
    await loadTable();
    await wait(SETTLING_MS);
    await waitForIdle();
    const { nextPages } = await import('./pages');
    for (const name of nextPages[from] ?? []) {
      await waitForIdle();
      await loadAhead(name);
    }
  } catch {
    debugLog('the next pages are fetched when they are needed');
  }
};
