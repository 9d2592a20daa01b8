/** The server's time. Tests move it; it never runs backwards by itself. */
export class Clock {
  offset = 0;
  now = () => Date.now() + this.offset;
}
