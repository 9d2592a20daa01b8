import { useEffect, useLayoutEffect } from 'react';
import type { OpenPage } from '../navigation/pageStack';
import { findFocusTarget } from '../ui/dialog/DialogLayer';

interface Focus {
  readonly element: Element;
  /** A tap shows no ring. */
  readonly hasRing: boolean;
}

/** The focus in each covered page. The browser forgets it while the page is hidden. */
const kept = new WeakMap<OpenPage, Focus>();

/** Puts the focus back to where it was when another page covered `top`. */
export const useReturnedFocus = (top: OpenPage | undefined) => {
  useLayoutEffect(
    () => () => {
      const element = document.activeElement;
      if (top && element) kept.set(top, { element, hasRing: element.matches(':focus-visible') });
    },
    [top],
  );

  // Runs after the layout effects that show the dialogs of the page again.
  useEffect(() => {
    const focus = top && kept.get(top);
    const target = findFocusTarget(focus?.element);
    // A field would open the phone's keyboard.
    if (target instanceof HTMLButtonElement)
      // Without `focusVisible`, the user would see a ring after typing.
      target.focus({ preventScroll: true, focusVisible: focus?.hasRing ?? false });
  }, [top]);
};
