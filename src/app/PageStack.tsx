import { Activity, useState, useSyncExternalStore } from 'react';
import { PageContext } from '../navigation/PageContext';
import { type OpenPage, pageStack } from '../navigation/pageStack';
import { PageContent } from './PageContent';
import styles from './PageStack.module.css';

interface SlotProps {
  readonly page: OpenPage;
  /** The page slides over the one that was there before it. */
  readonly isComing: boolean;
  readonly onSettled: () => void;
}

const PageSlot = ({ page, isComing, onSettled }: SlotProps) => (
  <div
    className={isComing ? `${styles.page} ${styles.coming}` : styles.page}
    onAnimationEnd={(event) => event.target === event.currentTarget && onSettled()}
  >
    <PageContext value={page.key}>
      <PageContent name={page.name} args={page.args} />
    </PageContext>
  </div>
);

/** The open pages. Covered ones keep their state and rest: their effects stop until they are on screen again. */
export const PageStack = () => {
  const pages = useSyncExternalStore(pageStack.subscribe, pageStack.getPages);
  const [settledKey, setSettledKey] = useState(0);
  const top = pages.at(-1);
  // Keys grow with every page that opens, so one that is gone back to has settled long ago.
  const coming = pages.length > 1 && top && top.key > settledKey ? top : undefined;
  // The page below stays in view until the new one has come to its place.
  const firstVisible = pages.length - (coming ? 2 : 1);
  return pages.map((page, index) => (
    <Activity key={page.key} mode={index >= firstVisible ? 'visible' : 'hidden'}>
      <PageSlot page={page} isComing={page === coming} onSettled={() => setSettledKey(page.key)} />
    </Activity>
  ));
};
