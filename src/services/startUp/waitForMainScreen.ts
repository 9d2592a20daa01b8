import { chooseScreen, startUpState } from './startUpState';
import { wait } from './timeLimit';

/** Long enough for the home page to have its content. */
const SETTLING_MS = 2000;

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

/** For what the first screen can do without. */
export const waitForMainScreen = () => {
  arrival ??= arrive();
  return arrival;
};
