/**
 * iPhones lay the keyboard over the page in place of making the page lower. As long as this lasts, `--covered` in the
 * styles says how much of it is out of sight, and the page stays where it is. The result ends it.
 */
export const clearKeyboard = (): (() => void) => {
  const view = window.visualViewport;
  if (!view) return () => {};
  const { style } = document.documentElement;
  const follow = () => {
    // Who has zoomed in sees less of the page too, and moves it by hand.
    const covered = view.scale > 1 ? 0 : Math.max(0, Math.round(innerHeight - view.height));
    style.setProperty('--covered', `${covered}px`);
    // The phone has moved the page up to show the field, which has now its place above the keyboard.
    if (covered > 0) scrollTo(0, 0);
  };
  view.addEventListener('resize', follow);
  return () => {
    view.removeEventListener('resize', follow);
    style.removeProperty('--covered');
  };
};
