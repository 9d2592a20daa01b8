/** The server reports the result of a chat command, or its error. */
export class ChatNoteEvent {
  constructor(
    readonly text: string,
    readonly isError = false,
  ) {}
}

/** The host shell has something to tell the member about its games. */
export class HostNoteEvent {
  constructor(readonly text: string) {}
}

/** Money of the member has stayed in the wallet of a game that is over. */
export class GameMoneyLeftEvent {}

/** After a payment the balance has gone down by more than it cost. */
export class MoneyMissingEvent {}

/** The server refused a call or answered with a bad status. */
export class HttpErrorEvent {
  constructor(
    readonly code: string,
    readonly message: string,
  ) {}
}
