import type { ChatQueries } from './chatQueries';

type AnswerOf<Name extends keyof ChatQueries> = {
  readonly name: Name;
  readonly args: Parameters<ChatQueries[Name]>[1];
  readonly value: ReturnType<ChatQueries[Name]>;
};

export type DatabaseAnswer = { [Name in keyof ChatQueries]: AnswerOf<Name> }[keyof ChatQueries];

/** The chat's database has answered a question of this tab or another one. */
export class DatabaseAnswerEvent {
  constructor(readonly answer: DatabaseAnswer) {}
}
