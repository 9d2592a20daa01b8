import { type ComponentProps, useState } from 'react';
import { PullToRefresh } from '../list/PullToRefresh';
import { Page } from './Page';
import styles from './PulledPage.module.css';

interface Props extends Omit<ComponentProps<typeof Page>, 'footer'> {
  /** A request of the refresh is pending. */
  readonly isLoading: boolean;
  readonly onRefresh: () => void;
}

/** A page that reloads when it is pulled down. */
export const PulledPage = ({ isLoading, onRefresh, children, ...titleBar }: Props) => {
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !isLoading) setIsPulled(false);
  const refresh = () => {
    setIsPulled(true);
    onRefresh();
  };
  return (
    <Page {...titleBar}>
      <div className={styles.area}>
        <PullToRefresh round={0} isRefreshing={isPulled} onRefresh={refresh}>
          {children}
        </PullToRefresh>
      </div>
    </Page>
  );
};
