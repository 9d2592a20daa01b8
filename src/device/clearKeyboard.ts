/**
 * iPhones cover the page with the keyboard instead of making it shorter. Sets `--covered` to the height of the covered
 * part and keeps the page in place. Returns a function that ends this.
 */
export const clearKeyboard = (): (() => void) => {
  const view = window.visualViewport;
  if (!view) return () => {};
  const { style } = document.documentElement;
  const follow = () => {
    // After zooming in, the visible part is smaller without a keyboard.
    const covered = view.scale > 1 ? 0 : Math.max(0, Math.round(innerHeight - view.height));
    style.setProperty('--covered', `${covered}px`);
    // The phone has scrolled the page to the field, which is visible anyway.
    if (covered > 0) scrollTo(0, 0);
  };
  view.addEventListener('resize', follow);
  return () => {
    view.removeEventListener('resize', follow);
    style.removeProperty('--covered');
  };
};
