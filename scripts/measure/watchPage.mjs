/** Runs in the page before its own scripts. Measuring from outside would slow the page down. */
export const watchPage = () => {
  const isShown = (selector, text) =>
    [...document.querySelectorAll(selector)].some(
      (element) => element.textContent.includes(text) && element.checkVisibility(),
    );

  const waitForFrame = () =>
    new Promise((resolve) => {
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
    });

  /** Returns the time at which a matching element was painted. */
  globalThis.waitForPaint = (selector, text = '') =>
    new Promise((resolve, reject) => {
      setTimeout(() => reject(new Error(`not painted: ${selector} ${text}`)), 30_000);
      const look = () => {
        if (!isShown(selector, text)) return;
        observer.disconnect();
        resolve(waitForFrame());
      };
      const observer = new MutationObserver(look);
      observer.observe(document, { attributes: true, childList: true, subtree: true });
      look();
    });

  const waitForEvent = (type) =>
    new Promise((resolve) => {
      addEventListener(type, resolve, { capture: true, once: true });
    });

  /** Returns the milliseconds from the next event to the paint after it. */
  globalThis.timeEvent = async (type) => {
    const { timeStamp } = await waitForEvent(type);
    return (await waitForFrame()) - timeStamp;
  };

  /** Returns the milliseconds from the next tap until each of these elements is painted. */
  globalThis.timeOpening = async (targets) => {
    const { timeStamp } = await waitForEvent('pointerup');
    const times = await Promise.all(targets.map((target) => globalThis.waitForPaint(...target)));
    return times.map((time) => time - timeStamp);
  };
};
