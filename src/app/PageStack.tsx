import { useState, useSyncExternalStore } from 'react';
import { PageContext } from '../navigation/PageContext';
import { pageStack } from '../navigation/pageStack';
import { Kept } from '../ui/page/Kept';
import { PageContent } from './PageContent';
import styles from './PageStack.module.css';

/** The open pages. A covered one is out of sight and lives on: its effects run until it closes. */
export const PageStack = () => {
  const pages = useSyncExternalStore(pageStack.subscribe, pageStack.getPages);
  const [settledKey, setSettledKey] = useState(0);
  const top = pages.at(-1);
  // Keys grow with every page that opens, so one that is gone back to has settled long ago.
  const coming = pages.length > 1 && top && top.key > settledKey ? top : undefined;
  // The page below stays in view until the new one has come to its place.
  const firstVisible = pages.length - (coming ? 2 : 1);
  return pages.map((page, index) => (
    <Kept
      key={page.key}
      isSeen={index >= firstVisible}
      className={page === coming ? `${styles.page} ${styles.coming}` : styles.page}
      onAnimationEnd={(event) => event.target === event.currentTarget && setSettledKey(page.key)}
    >
      <PageContext value={page.key}>
        <PageContent name={page.name} args={page.args} />
      </PageContext>
    </Kept>
  ));
};
