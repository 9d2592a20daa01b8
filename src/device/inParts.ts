/** Half the time between two frames. */
const PART_MS = 8;

/**
 * Returns a function that handles items in their order, but pauses between many of them so that the browser can render.
 */
export const inParts = <T extends object>(handle: (thing: T) => void) => {
  const waiting: T[] = [];
  let spent = 0;
  let isResting = false;
  // Browsers slow down the timers of hidden pages, but not messages.
  const { port1, port2 } = new MessageChannel();

  const takeSome = () => {
    if (!isResting) port2.postMessage(undefined);
    isResting = true;
    while (spent < PART_MS) {
      const thing = waiting.shift();
      if (!thing) return;
      const start = performance.now();
      handle(thing);
      spent += performance.now() - start;
    }
  };

  port1.onmessage = () => {
    isResting = false;
    spent = 0;
    if (waiting.length > 0) takeSome();
  };

  return (thing: T) => {
    waiting.push(thing);
    takeSome();
  };
};
