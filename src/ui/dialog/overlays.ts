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
  /** What a tap beside the dialog does, if it does anything. */
  readonly onBeside?: (() => void) | undefined;
  readonly close: () => void;
  /** Closed, and still fading. */
  readonly isLeaving: boolean;
}

/** Things that float above whatever dialog or page is on top. */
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
