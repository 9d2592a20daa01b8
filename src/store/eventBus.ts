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

/** Delivers events between pages and services. Nothing is stored or replayed. */
export const eventBus = {
  /** Delivers an event to the present listeners, in a microtask after the current step. */
  post(event: object) {
    const present = listeners;
    queueMicrotask(() => {
      for (const listener of present) deliver(event, listener);
    });
  },

  /** Listens to events of a class and its subclasses. Returns a function that stops it. */
  listen<T>(eventClass: EventClass<T>, handle: (event: T) => void): () => void {
    const listener: Listener = { eventClass, handle };
    listeners = [...listeners, listener];
    return () => {
      listeners = listeners.filter((other) => other !== listener);
    };
  },
};
