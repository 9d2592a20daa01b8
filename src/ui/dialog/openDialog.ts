import type { ReactNode } from 'react';
import { openLayer } from '../../navigation/layers';
import { pageStack } from '../../navigation/pageStack';
import { changeOverlays, getOverlays, nextOverlayId, type OpenDialog } from './overlays';

export interface DialogOptions {
  /** What the dialog is called where its content has no title. */
  readonly label?: string;
  /** `box` stands in the middle, `sheet` at the lower edge, `drawer` at the right; `none` draws nothing around the content. */
  readonly frame?: OpenDialog['frame'];
  /** What the user can leave the dialog by, besides its own buttons: a tap beside it and the back key, or less. */
  readonly leaveBy?: 'tapOrBack' | 'back' | 'nothing';
  /** Whatever pages come and go, the dialog stays over them. */
  readonly isAbovePages?: boolean;
  /** Called once after the dialog has closed, in whatever way. */
  readonly onClose?: (() => void) | undefined;
}

export interface DialogHandle {
  /** Closes just this dialog, whatever lies above it; later calls do nothing. */
  close(): void;
}

interface OpenedDialog extends DialogHandle {
  /** Whether it is still there, neither closed nor gone with its page. */
  isOpen(): boolean;
}

/** As long as --slide in look.css, the longest way out. */
const leavingTime = 240;

const changeDialogs = (change: (dialogs: readonly OpenDialog[]) => readonly OpenDialog[]) =>
  changeOverlays({ dialogs: change(getOverlays().dialogs) });

export const openDialog = (
  content: ReactNode,
  {
    label,
    frame = 'box',
    leaveBy = 'tapOrBack',
    isAbovePages = false,
    onClose,
  }: DialogOptions = {},
): OpenedDialog => {
  const id = nextOverlayId();
  const pageKey = isAbovePages ? undefined : pageStack.getPages().at(-1)?.key;
  let isOpen = true;

  const close = () => {
    if (!isOpen) return;
    isOpen = false;
    closeLayer();
    stopWatching();
    changeDialogs((dialogs) =>
      dialogs.map((dialog) => (dialog.id === id ? { ...dialog, isLeaving: true } : dialog)),
    );
    setTimeout(
      () => changeDialogs((dialogs) => dialogs.filter((dialog) => dialog.id !== id)),
      leavingTime,
    );
    onClose?.();
  };

  const closeLayer = openLayer(() => {
    if (leaveBy !== 'nothing') close();
  });
  // A dialog goes with the page that it was opened on.
  const stopWatching = pageStack.subscribe(() => {
    if (pageKey !== undefined && !pageStack.has(pageKey)) close();
  });
  const onBeside = leaveBy === 'tapOrBack' ? close : undefined;
  const dialog = { id, pageKey, content, frame, label, onBeside, close, isLeaving: false };
  // An older toast would lie on what the dialog says.
  changeOverlays({ dialogs: [...getOverlays().dialogs, dialog], toast: undefined });
  return { close, isOpen: () => isOpen };
};
