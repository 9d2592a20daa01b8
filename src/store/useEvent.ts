import { useEffect, useEffectEvent } from 'react';
import { type EventClass, eventBus } from './eventBus';

/** Listens to the events of one class as long as the component lives, also out of sight. */
export const useEvent = <T>(eventClass: EventClass<T>, handle: (event: T) => void) => {
  const react = useEffectEvent(handle);
  useEffect(() => eventBus.listen(eventClass, (event) => react(event)), [eventClass]);
};
