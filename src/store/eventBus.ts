export type EventClass<T> = abstract new (...args: never[]) => T;
type Listener = {
  readonly eventClass: EventClass<unknown>;
  readonly handle: (event: never) => void;
};

let listeners: readonly Listener[] = [];

const deliver = (event: object, listener: Listener) => {
  if (!listeners.includes(listener) || !(event instanceof listener.eventClass)) return;
  try {
    listener.handle(event as never);
  } catch (error) {
    console.error(error);
  }
};

/** Notices between pages and services that don't know each other. Nothing is stored or replayed. */
export const eventBus = {
  /**
   * Hands the event to everyone who listens now, in the order in which they began to. It arrives after the posting
   * step has ended, and before the next frame is drawn.
   */
  post(event: object) {
    const present = listeners;
    queueMicrotask(() => {
      for (const listener of present) deliver(event, listener);
    });
  },

  /** Listens to the events of one class, its subclasses included. The result ends it. */
  listen<T>(eventClass: EventClass<T>, handle: (event: T) => void): () => void {
    const listener: Listener = { eventClass, handle };
    listeners = [...listeners, listener];
    return () => {
      listeners = listeners.filter((other) => other !== listener);
    };
  },
};
