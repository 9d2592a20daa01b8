import type { ReactNode } from 'react';
import { errorMessage } from '../../server/OapError';
import { Icon } from '../../ui/Icon';
import { iconRefresh } from '../../ui/icons/common';
import { LoadingSpinKitWaveWidget } from '../../ui/LoadingSpinKitWaveWidget';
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
  if (error !== undefined)
    return (
      <button className={styles.place} onClick={reload} type="button">
        <Icon path={iconRefresh} size={84} />
        {errorMessage(error)}
      </button>
    );
  return <div className={styles.place}>{isLoading ? <LoadingSpinKitWaveWidget /> : children}</div>;
};
