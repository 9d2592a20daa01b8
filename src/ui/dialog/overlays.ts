import { type ReactNode, useSyncExternalStore } from 'react';

export interface OpenDialog {
  readonly id: number;
  /** The page that was on top when the dialog opened; under another page it rests like its own. */
  readonly pageKey: number | undefined;
  readonly content: ReactNode;
  readonly frame: 'box' | 'sheet' | 'none';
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

let overlays: Overlays = { dialogs: [] };
let lastId = 0;
const listeners = new Set<() => void>();

export const nextOverlayId = () => {
  lastId += 1;
  return lastId;
};

export const getOverlays = () => overlays;

export const changeOverlays = (change: Partial<Overlays>) => {
  overlays = { ...overlays, ...change };
  for (const notify of listeners) notify();
};

const subscribe = (notify: () => void) => {
  listeners.add(notify);
  return () => listeners.delete(notify);
};

export const useOverlays = () => useSyncExternalStore(subscribe, getOverlays);
