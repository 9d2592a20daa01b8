/** Half of the time that the screen has between two pictures. */
const PART_MS = 8;

/** Handles things as they come; where very many come at once, the screen can be drawn in between. */
export const inParts = <T extends object>(handle: (thing: T) => void) => {
  const waiting: T[] = [];
  let spent = 0;
  let isResting = false;
  // A timer would take a second in a page that nobody sees.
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
