import { Activity, useState, useSyncExternalStore } from 'react';
import { PageContext } from '../navigation/PageContext';
import { type OpenPage, pageStack } from '../navigation/pageStack';
import { PageContent } from './PageContent';
import styles from './PageStack.module.css';

interface SlotProps {
  readonly page: OpenPage;
  /** The page slides over one that was there before it. */
  readonly isOver: boolean;
  readonly onSettled: () => void;
}

const PageSlot = ({ page, isOver, onSettled }: SlotProps) => (
  <div
    className={isOver ? `${styles.page} ${styles.over}` : styles.page}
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
  // The page below stays in view until the new one has come to its place.
  const [settledKey, setSettledKey] = useState(0);
  const top = pages.at(-1);
  const firstVisible = pages.length - (top?.key === settledKey ? 1 : 2);
  return pages.map((page, index) => (
    <Activity key={page.key} mode={index >= firstVisible ? 'visible' : 'hidden'}>
      <PageSlot page={page} isOver={index > 0} onSettled={() => setSettledKey(page.key)} />
    </Activity>
  ));
};
