import type { ReactNode } from 'react';
import { errorMessage } from '../../server/OapError';
import type { Load } from '../useLoad';
import { ErrorPage } from './ErrorPage';
import { LoadingPage } from './LoadingPage';

interface Props<T> {
  /** The result of `useLoad`. */
  readonly load: Load<T>;
  readonly children: (value: T) => ReactNode;
}

/** Renders the loaded value, a loading view, or a failure with a button to retry. */
export const Loaded = <T,>({ load: { value, error, reload }, children }: Props<T>) => {
  if (value !== undefined) return children(value);
  if (error !== undefined)
    return <ErrorPage text={errorMessage(error)} buttonText="刷新" callBack={reload} />;
  return <LoadingPage />;
};
