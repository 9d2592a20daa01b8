import type { ReactNode } from 'react';
import type { SharedLoad } from '../../store/shareLoad';
import { Failure } from '../../ui/page/Failure';
import { LoadingSpinKitWaveWidget } from '../../ui/page/LoadingSpinKitWaveWidget';
import { useShared } from '../../ui/useShared';
import styles from './Missing.module.css';

interface Props<T> {
  /** Loads the missing content. */
  readonly load: SharedLoad<T>;
  /** Shown if the server has no content. */
  readonly children: ReactNode;
}

/** Replaces a part of the home page that has no content yet, and lets the user load it again. */
export const Missing = <T,>({ load, children }: Props<T>) => {
  const { error, isLoading, reload } = useShared(load);
  const buildContent = () => {
    if (error !== undefined) return <Failure error={error} onRetry={reload} />;
    return isLoading ? <LoadingSpinKitWaveWidget /> : children;
  };
  return <div className={styles.place}>{buildContent()}</div>;
};
