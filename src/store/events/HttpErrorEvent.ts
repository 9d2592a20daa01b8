/** The server refused a call or answered with a bad status. */
export class HttpErrorEvent {
  constructor(
    readonly code: string,
    readonly message: string,
  ) {}
}
