import { createObservable } from '../store/observable';

/**
 * The number of pages that are loading before the user has opened them. Separate from `pageLoader`, because importing that
 * into the entry would split the code of the first screen into many files.
 */
export const loadsAhead = createObservable(0);
