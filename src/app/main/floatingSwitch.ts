import { RuntimeData } from '../../device/RuntimeData';
import { EventData, listenToEventData } from '../../store/events/EventData';
import { createObservable } from '../../store/observable';

/** Whether the floating menu is shown; each switching puts it back to where it began. */
export const floatingSwitch = createObservable({ isShown: true, switchings: 0 });

/** The switch stands on a page that covers the main screen, so it is followed from outside of it. */
export const followFloatingSwitch = () => {
  const stored = RuntimeData.get('floatButtonShowPreferenceKey');
  floatingSwitch.set({ isShown: stored ?? true, switchings: 0 });
  listenToEventData(EventData.EventKey_ShowLongDroginFloatButton, (isShown) => {
    RuntimeData.set('floatButtonShowPreferenceKey', isShown, true);
    floatingSwitch.set({ isShown, switchings: floatingSwitch.get().switchings + 1 });
  });
};
