import type { ReactNode } from 'react';
import { createObservable } from '../../store/observable';
import { useObservable } from '../../store/useObservable';

export interface OpenDialog {
  readonly id: number;
  /** The page on which the dialog opened. Another page covers both. Undefined for a dialog above all pages. */
  readonly pageKey: number | undefined;
  readonly content: ReactNode;
  readonly frame: 'box' | 'sheet' | 'drawer' | 'none';
  readonly label?: string | undefined;
  /** Handles a tap beside the dialog. */
  readonly onBeside?: (() => void) | undefined;
  readonly close: () => void;
  /** The dialog has closed and is fading out. */
  readonly isLeaving: boolean;
}

/** A toast or menu above the topmost dialog or page. */
interface Floating {
  readonly id: number;
  readonly content: ReactNode;
}

interface Overlays {
  readonly dialogs: readonly OpenDialog[];
  readonly toast?: Floating | undefined;
  readonly menu?: Floating | undefined;
}

const overlays = createObservable<Overlays>({ dialogs: [] });
let lastId = 0;

export const nextOverlayId = () => {
  lastId += 1;
  return lastId;
};

export const getOverlays = overlays.get;

export const changeOverlays = (change: Partial<Overlays>) =>
  overlays.set({ ...overlays.get(), ...change });

export const useOverlays = () => useObservable(overlays);
