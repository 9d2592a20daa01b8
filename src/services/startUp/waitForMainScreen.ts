import { wait } from '../../device/timing';
import { chooseScreen, startUpState } from './startUpState';

/** The home page needs this long to show its content. */
const SETTLING_MS = 2000;

let resolveLoaded = () => {};
const screensAreLoaded = new Promise<void>((resolve) => {
  resolveLoaded = resolve;
});
/** Call this once the code of the screens has loaded. On slow connections, the server's answers arrive before it. */
export const markScreensLoaded = () => resolveLoaded();

let arrival: Promise<void> | undefined;

const arrive = () =>
  new Promise<void>((resolve) => {
    const look = () => {
      if (chooseScreen(startUpState.get()).name !== 'main') return;
      unsubscribe();
      resolve(wait(SETTLING_MS));
    };
    const unsubscribe = startUpState.subscribe(look);
    look();
  });

/** Resolves once the home page shows its content. Await it before loading what the first screen doesn't need. */
export const waitForMainScreen = () => {
  arrival ??= screensAreLoaded.then(arrive);
  return arrival;
};
