import type { ChatQueries } from './chatQueries';

/** Why the history isn't what it was: this one ends with the visit, or a damaged one has been set aside. */
export type Loss = 'isTemporary' | 'isAnew';

export interface Question {
  readonly id: string;
  readonly name: keyof ChatQueries;
  readonly args: unknown;
}

/** What goes between the tabs and the worker that owns the database. */
export type ChannelMessage =
  | { readonly question: Question }
  | { readonly answerTo: string; readonly value?: unknown; readonly error?: string }
  /** A new owner: what hasn't been answered yet is to be asked again. */
  | { readonly isReady: true }
  | { readonly loss: Loss };
