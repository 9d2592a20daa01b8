import { RuntimeData } from '../device/RuntimeData';
import { createObservable, type Observable } from '../store/observable';

const key = 'floatButtonShowPreferenceKey';
const lastSwitching = createObservable({});

/** Whether the main screen has its floating menu. Persisted. Each change also resets the menu's position. */
export const floatingMenu: Observable<boolean> = {
  get: () => RuntimeData.get(key) ?? true,
  set(isShown) {
    RuntimeData.set(key, isShown, true);
    RuntimeData.remove('floatingMenuPlace');
    lastSwitching.set({});
  },
  subscribe: lastSwitching.subscribe,
};
