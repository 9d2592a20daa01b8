import type { ComponentType } from 'react';
import type { PageName } from '../navigation/Pages';
import { pages } from './pages';

type AnyPage = ComponentType<object>;

const loaded = new Map<PageName, Promise<AnyPage>>();

/** The component of a page, fetched once; a failed fetch is forgotten, so that the next look tries again. */
export const loadPage = (name: PageName): Promise<AnyPage> => {
  const present = loaded.get(name);
  if (present) return present;
  const loading = pages[name]() as Promise<AnyPage>;
  loaded.set(name, loading);
  loading.catch(() => loaded.delete(name));
  return loading;
};
