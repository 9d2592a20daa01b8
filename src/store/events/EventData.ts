import type { JsonMap } from '../../domain/json/parseJson';
import { eventBus } from '../eventBus';

/** The value of the generic event for each key. */
interface EventValues {
  /** The host's floating menu over a game page: its "eventAction" is "exist" or "refresh". */
  floatButtonInMainActivityEvent: JsonMap;
  /** The user has confirmed an alert of the host. "callback" identifies it. */
  globalAlertCallbackEvent: JsonMap;
  /** New long-streak statistics of a lottery. */
  lotteryLongDragonReleased: JsonMap;
  /** The shortest streak to list. */
  lotteryLongDragonQueryByExpect: number;
}

/** An event with a key and a value. */
export class EventData<K extends keyof EventValues = keyof EventValues> {
  constructor(
    readonly key: K,
    readonly value: EventValues[K],
  ) {}
}

/** Listens to the events of one key. Returns a function that stops it. */
export const listenToEventData = <K extends keyof EventValues>(
  key: K,
  handle: (value: EventValues[K]) => void,
) =>
  eventBus.listen(EventData, (event) => {
    if (event.key === key) handle(event.value as EventValues[K]);
  });
