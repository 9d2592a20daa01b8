import type { ReactNode } from 'react';
import { openLayer } from '../../navigation/layers';
import { pageStack } from '../../navigation/pageStack';
import { listenToState, store } from '../../store/store';
import { changeOverlays, getOverlays, nextOverlayId, type OpenDialog } from './overlays';

export interface DialogOptions {
  /** The name of a dialog without a title. */
  readonly label?: string;
  /** `box` is in the middle, `sheet` at the lower edge, `drawer` at the right; `none` has no frame. */
  readonly frame?: OpenDialog['frame'];
  /** What closes the dialog besides its own buttons. */
  readonly leaveBy?: 'tapOrBack' | 'back' | 'nothing';
  /** Covers all pages and stays open when they close. Other dialogs close with their page and its login. */
  readonly isAbovePages?: boolean;
  /** Called once, however the dialog has closed. */
  readonly onClose?: (() => void) | undefined;
}

export interface DialogHandle {
  /** Closes the dialog, even if others cover it. Repeated calls do nothing. */
  close(): void;
}

interface OpenedDialog extends DialogHandle {
  /** False as soon as the dialog starts to close. */
  isOpen(): boolean;
}

/** Matches --slide in look.css, the longest transition of a dialog. */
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
  const pageKey = isAbovePages ? undefined : pageStack.getTopKey();
  const { sid } = store.getState().authInfo ?? {};
  let isOpen = true;

  const close = () => {
    if (!isOpen) return;
    isOpen = false;
    closeLayer();
    stopFollowingPages();
    stopFollowingLogin();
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
  const stopFollowingPages = pageStack.subscribe(() => {
    if (pageKey !== undefined && !pageStack.has(pageKey)) close();
  });
  const stopFollowingLogin = listenToState(
    ({ authInfo }) => authInfo?.sid,
    () => {
      if (pageKey !== undefined && sid !== undefined) close();
    },
  );
  const onBeside = leaveBy === 'tapOrBack' ? close : undefined;
  const dialog = { id, pageKey, content, frame, label, onBeside, close, isLeaving: false };
  // An older toast would cover the dialog's text.
  changeOverlays({ dialogs: [...getOverlays().dialogs, dialog], toast: undefined });
  return { close, isOpen: () => isOpen };
};
