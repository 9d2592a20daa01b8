import type { ComponentType } from 'react';
import type { PageArgs, PageName } from '../navigation/Pages';

/** How to fetch the component of every page. */
export type PageTable = {
  readonly [N in PageName]: () => Promise<ComponentType<PageArgs<N>>>;
};
type AnyPage = ComponentType<object>;

let pages: PageTable | undefined;
const loaded = new Map<PageName, Promise<AnyPage>>();

/** The table comes from outside, since the pages in it show others by name. */
export const setPageTable = (table: PageTable) => {
  pages = table;
};

/** The component of a page, fetched once; a failed fetch is forgotten, so that the next look tries again. */
export const loadPage = (name: PageName): Promise<AnyPage> => {
  const present = loaded.get(name);
  if (present) return present;
  if (!pages) throw new Error('the table of pages is missing');
  const page = pages[name]() as Promise<AnyPage>;
  loaded.set(name, page);
  page.then(
    // React's own mark of a settled promise: what has come already is drawn without a loading view in between.
    (value) => Object.assign(page, { status: 'fulfilled', value }),
    () => loaded.delete(name),
  );
  return page;
};
