import type { ReactNode } from 'react';
import { errorMessage } from '../../server/OapError';
import type { Load } from '../useLoad';
import { ErrorPage } from './ErrorPage';
import { LoadingPage } from './LoadingPage';

interface Props<T> {
  /** What `useLoad` gave. */
  readonly load: Load<T>;
  readonly children: (value: T) => ReactNode;
}

/** The content of a page that waits for an answer: until then it says so, and after a failure it offers another try. */
export const Loaded = <T,>({ load: { value, error, reload }, children }: Props<T>) => {
  if (value !== undefined) return children(value);
  if (error !== undefined)
    return <ErrorPage text={errorMessage(error)} buttonText="刷新" callBack={reload} />;
  return <LoadingPage />;
};
