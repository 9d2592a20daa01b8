import { useSyncExternalStore } from 'react';
import { PageContext } from '../../navigation/PageContext';
import { pageStack } from '../../navigation/pageStack';
import { Kept } from '../page/Kept';
import { TapGuard } from '../TapGuard';
import { DialogLayer } from './DialogLayer';
import { useOverlays } from './overlays';

/** Renders all dialogs, toasts and menus. */
export const DialogHost = () => {
  const { dialogs, toast, menu } = useOverlays();
  const topPageKey = useSyncExternalStore(pageStack.subscribe, pageStack.getTopKey);
  const isCovered = (pageKey: number | undefined) =>
    pageKey !== undefined && pageKey !== topPageKey;
  const top = dialogs.filter((dialog) => !dialog.isLeaving && !isCovered(dialog.pageKey)).at(-1);
  // Everything outside the topmost dialog is inert and dimmed, so toasts and menus are rendered inside.
  const floating = (
    <>
      {/* The toast and the menu have numbers as keys. */}
      <TapGuard key={`page ${topPageKey}`} />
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
      {!top && floating}
    </>
  );
};
