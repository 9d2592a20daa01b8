import { useState } from 'react';
import type { EventClass } from './eventBus';
import { useEvent } from './useEvent';

/** Counts the events of a class while the component is mounted. As the filter of a list, the count reloads it. */
export const useEventCount = (eventClass: EventClass<unknown>): number => {
  const [count, setCount] = useState(0);
  useEvent(eventClass, () => setCount(count + 1));
  return count;
};
