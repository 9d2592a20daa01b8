import type { ReactNode } from 'react';
import type { SharedLoad } from '../../store/shareLoad';
import { Failure } from '../../ui/page/Failure';
import { LoadingSpinKitWaveWidget } from '../../ui/page/LoadingSpinKitWaveWidget';
import { useShared } from '../../ui/useShared';
import styles from './Missing.module.css';

interface Props<T> {
  /** Brings what is missing. */
  readonly load: SharedLoad<T>;
  /** What is shown when there is nothing to bring. */
  readonly children: ReactNode;
}

/** Fills the place of a part of the home page that has nothing to show yet, and asks the server for it. */
export const Missing = <T,>({ load, children }: Props<T>) => {
  const { error, isLoading, reload } = useShared(load);
  const buildContent = () => {
    if (error !== undefined) return <Failure error={error} onRetry={reload} />;
    return isLoading ? <LoadingSpinKitWaveWidget /> : children;
  };
  return <div className={styles.place}>{buildContent()}</div>;
};
