/** The server's clock, which tests can set. */
export class Clock {
  /** The initial difference to the machine's clock. */
  static firstOffset = 0;
  offset = Clock.firstOffset;
  now = () => Date.now() + this.offset;
}
