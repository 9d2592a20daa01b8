/** The server's time. Tests move it; it never runs backwards by itself. */
export class Clock {
  /** What a server that begins is ahead of the machine. */
  static firstOffset = 0;
  offset = Clock.firstOffset;
  now = () => Date.now() + this.offset;
}
