import { RuntimeData } from '../device/RuntimeData';
import { createObservable, type Observable } from '../store/observable';

const key = 'floatButtonShowPreferenceKey';
const lastSwitching = createObservable({});

/** Whether the menu that floats over the main screen is shown; later runs keep the choice. */
export const floatingMenu: Observable<boolean> = {
  get: () => RuntimeData.get(key) ?? true,
  set(isShown) {
    RuntimeData.set(key, isShown, true);
    lastSwitching.set({});
  },
  subscribe: lastSwitching.subscribe,
};
