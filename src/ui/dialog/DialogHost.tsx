import { useSyncExternalStore } from 'react';
import { PageContext } from '../../navigation/PageContext';
import { pageStack } from '../../navigation/pageStack';
import { Kept } from '../page/Kept';
import styles from './DialogHost.module.css';
import { DialogLayer } from './DialogLayer';
import { useOverlays } from './overlays';

/** Draws all dialogs, toasts and menus; it stands once at the end of the root. */
export const DialogHost = () => {
  const { dialogs, toast, menu } = useOverlays();
  const topPageKey = useSyncExternalStore(pageStack.subscribe, pageStack.getPages).at(-1)?.key;
  const isCovered = (pageKey: number | undefined) =>
    pageKey !== undefined && pageKey !== topPageKey;
  const top = dialogs.filter((dialog) => !dialog.isLeaving && !isCovered(dialog.pageKey)).at(-1);
  // What lies outside the topmost dialog can't be touched and is dimmed, so what floats has to lie inside.
  const floating = (
    <>
      {menu?.content}
      {toast?.content}
    </>
  );
  return (
    <>
      {dialogs.map((dialog) => (
        <Kept key={dialog.id} isSeen={!isCovered(dialog.pageKey)}>
          <PageContext value={dialog.pageKey ?? 0}>
            <DialogLayer dialog={dialog}>{dialog === top && floating}</DialogLayer>
          </PageContext>
        </Kept>
      ))}
      {!top && (
        <>
          {/* The second of two quick taps would press what a closed dialog or another page has left under the finger. */}
          <div key={topPageKey} className={styles.guard} />
          {floating}
        </>
      )}
    </>
  );
};
