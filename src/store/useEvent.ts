import { useEffectEvent, useLayoutEffect } from 'react';
import { type EventClass, eventBus } from './eventBus';

/** Listens to events of a class while the component is mounted, even if hidden. */
export const useEvent = <T>(eventClass: EventClass<T>, handle: (event: T) => void) => {
  const react = useEffectEvent(handle);
  // An ordinary effect runs after the first paint and would miss earlier events.
  useLayoutEffect(() => eventBus.listen(eventClass, (event) => react(event)), [eventClass]);
};
