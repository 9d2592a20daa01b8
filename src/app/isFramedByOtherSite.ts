/**
 * Reports whether any frame around the client belongs to another origin. Such a page could lay itself over the client and
 * have its user place bets unknowingly.
 */
export const isFramedByOtherSite = (): boolean => {
  try {
    for (let frame: Window = window; frame !== frame.parent; frame = frame.parent)
      // Reading another origin's location throws.
      if (frame.parent.location.origin !== origin) return true;
    return false;
  } catch {
    return true;
  }
};
