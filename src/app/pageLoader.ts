import type { ComponentType } from 'react';
import type { PageArgs, PageName } from '../navigation/Pages';

/** How to fetch the component of every page. */
export type PageTable = {
  readonly [N in PageName]: () => Promise<ComponentType<PageArgs<N>>>;
};
type AnyPage = ComponentType<object>;

let pages: PageTable | undefined;
const loading = new Map<PageName, Promise<AnyPage>>();
const loaded = new Map<PageName, AnyPage>();

/** The table comes from outside, since the pages in it show others by name. */
export const setPageTable = (table: PageTable) => {
  pages = table;
};

/** The component of a page that has come already: it can be drawn at once, without a loading view in between. */
export const getLoadedPage = (name: PageName) => loaded.get(name);

/** The component of a page, fetched once; a failed fetch is forgotten, so that the next look tries again. */
export const loadPage = (name: PageName): Promise<AnyPage> => {
  const present = loading.get(name);
  if (present) return present;
  if (!pages) throw new Error('the table of pages is missing');
  const page = pages[name]() as Promise<AnyPage>;
  loading.set(name, page);
  page.then(
    (component) => loaded.set(name, component),
    () => loading.delete(name),
  );
  return page;
};
