/**
 * What lies over what, for the one way back: pages, dialogs, menus and the keyboard each open a layer, and the
 * phone's back key, the browser's back and a page's own arrow all go to the topmost one.
 *
 * Every layer has one entry in the browser's history. Layers open and close freely within a turn; the history is
 * brought in line afterwards, since the browser moves back only later.
 */
interface Layer {
  readonly onBack: () => void;
}

let layers: readonly Layer[] = [];
let isSyncQueued = false;
let ownMoves = 0;
let isLeaving = false;
/** Where the history stands as far as we know; a lower one means that the user has gone back. */
let knownDepth = 0;

const historyDepth = (): number => {
  const state: unknown = history.state;
  return typeof state === 'object' && state !== null && 'depth' in state ? Number(state.depth) : 0;
};

/** Links that were followed inside a frame lie among our own steps; browsers that list ours skip them. */
const moveBack = (steps: number) => {
  const { navigation } = globalThis as { navigation?: Navigation };
  const target = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - steps];
  if (target) navigation?.traverseTo(target.key);
  else history.go(-steps);
};

const syncHistory = () => {
  isSyncQueued = false;
  if (ownMoves > 0 || isLeaving) return;
  const surplus = historyDepth() - layers.length;
  if (surplus > 0) {
    ownMoves += 1;
    moveBack(surplus);
    return;
  }
  for (let depth = historyDepth() + 1; depth <= layers.length; depth += 1) {
    history.pushState({ depth }, '');
    knownDepth = depth;
  }
};

const queueSync = () => {
  if (isSyncQueued) return;
  isSyncQueued = true;
  setTimeout(syncHistory, 0);
};

/** One step back: the topmost layer decides what that means and may stay open. False when there is none. */
export const goBack = (): boolean => {
  const top = layers.at(-1);
  top?.onBack();
  return top !== undefined;
};

/** Opens a layer over everything that is open. The result closes just this one, once, whatever lies above it. */
export const openLayer = (onBack: () => void): (() => void) => {
  const layer: Layer = { onBack };
  layers = [...layers, layer];
  queueSync();
  return () => {
    if (!layers.includes(layer)) return;
    layers = layers.filter((open) => open !== layer);
    queueSync();
  };
};

/** Listens to the browser's back for the life of the process. */
export const listenToHistory = () => {
  knownDepth = historyDepth();
  addEventListener('popstate', () => {
    const isBack = historyDepth() < knownDepth;
    knownDepth = historyDepth();
    if (ownMoves > 0) {
      ownMoves -= 1;
    } else if (isBack) {
      goBack();
    }
    // At once: a second press in the meantime would leave the client.
    syncHistory();
  });
};

/** Goes back to where the user came from, out of the client; where that is nowhere, the client stays. */
export const leaveClient = () => {
  isLeaving = true;
  moveBack(historyDepth() + 1);
  setTimeout(() => {
    isLeaving = false;
    queueSync();
  }, 1000);
};
