import type { ComponentType } from 'react';
import type { PageArgs, PageName } from '../navigation/Pages';

/** How to fetch the component of every page. */
export type PageTable = {
  readonly [N in PageName]: () => Promise<ComponentType<PageArgs<N>>>;
};
type AnyPage = ComponentType<object>;

let pages: PageTable | undefined;
const loaded = new Map<PageName, Promise<AnyPage>>();
const failed = new Set<PageName>();

/** The table comes from outside, since the pages in it show others by name. */
export const setPageTable = (table: PageTable) => {
  pages = table;
};

/** The component of a page, fetched once. A failed fetch stands until `forgetFailure`, or drawing would repeat it for ever. */
export const loadPage = (name: PageName): Promise<AnyPage> => {
  const present = loaded.get(name);
  if (present) return present;
  if (!pages) throw new Error('the table of pages is missing');
  const page = pages[name]() as Promise<AnyPage>;
  loaded.set(name, page);
  // React's own marks of a settled promise: what has come already is drawn without a loading view in between.
  page.then(
    (value) => Object.assign(page, { status: 'fulfilled', value }),
    (reason) => {
      Object.assign(page, { status: 'rejected', reason });
      failed.add(name);
    },
  );
  return page;
};

/** Lets the next look at a page that couldn't be fetched try again. */
export const forgetFailure = (name: PageName) => {
  if (failed.delete(name)) loaded.delete(name);
};
