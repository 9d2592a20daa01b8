import type { ReactNode } from 'react';
import { Failure } from '../../ui/page/Failure';
import { LoadingSpinKitWaveWidget } from '../../ui/page/LoadingSpinKitWaveWidget';
import { useLoad } from '../../ui/useLoad';
import styles from './Missing.module.css';

interface Props {
  /** Brings what is missing into the store. */
  readonly ask: () => Promise<unknown>;
  /** What is shown when there is nothing to bring. */
  readonly children: ReactNode;
}

/** Fills the place of a part of the home page that has nothing to show yet, and asks the server for it. */
export const Missing = ({ ask, children }: Props) => {
  const { error, isLoading, reload } = useLoad(ask);
  const buildContent = () => {
    if (error !== undefined) return <Failure error={error} onRetry={reload} />;
    return isLoading ? <LoadingSpinKitWaveWidget /> : children;
  };
  return <div className={styles.place}>{buildContent()}</div>;
};
