import { useState, useSyncExternalStore } from 'react';
import { PageContext } from '../navigation/PageContext';
import type { PageArgs } from '../navigation/Pages';
import { type OpenPage, pageStack } from '../navigation/pageStack';
import { useObservable } from '../store/useObservable';
import { Kept } from '../ui/page/Kept';
import { MainApp } from './main/MainApp';
import { PageBoundary } from './PageBoundary';
import { PageContent } from './PageContent';
import styles from './PageStack.module.css';
import { type PageTable, pageTable } from './pageLoader';
import { useReturnedFocus } from './useReturnedFocus';

const renderPage = ({ name, args }: OpenPage) =>
  name === 'MainApp' ? (
    <PageBoundary>
      <MainApp {...(args as PageArgs<'MainApp'>)} />
    </PageBoundary>
  ) : (
    <PageContent name={name} args={args} />
  );

const isFullScreen = ({ name }: OpenPage, table: PageTable | undefined) =>
  name !== 'MainApp' && table?.[name].isFullScreen === true;

/**
 * Renders the open pages. Covered ones are hidden but stay mounted. Keys increase with each opened page: a greater key on
 * top means that a page has opened, a smaller one that a page has closed.
 */
export const PageStack = () => {
  const table = useObservable(pageTable);
  const pages = useSyncExternalStore(pageStack.subscribe, pageStack.getPages);
  /** The pages after the last transition. */
  const [settled, setSettled] = useState(pages);
  const top = pages.at(-1);
  const last = settled.at(-1);
  useReturnedFocus(top);
  const leaving = top && last && last.key > top.key ? last : undefined;
  const coming = top && last && last.key < top.key && pages.length > 1 ? top : undefined;
  if (!leaving && !coming && settled !== pages) setSettled(pages);

  // A replaced page stays visible until the new one has slid over it.
  const replaced = coming && last && !pages.includes(last) ? last : undefined;
  const below = coming && (replaced ?? pages.at(-2));
  const shown = replaced && top ? [...pages.slice(0, -1), replaced, top] : pages;
  return (leaving ? [...pages, leaving] : shown).map((page) => (
    <Kept
      key={page.key}
      isSeen={page === top || page === below || page === leaving}
      className={isFullScreen(page, table) ? styles.full : styles.page}
      data-way={(page === coming && 'in') || (page === leaving && 'out') || undefined}
      inert={page === leaving || page === replaced}
      onAnimationEnd={(event) => event.target === event.currentTarget && setSettled(pages)}
    >
      <PageContext value={page.key}>{renderPage(page)}</PageContext>
    </Kept>
  ));
};
