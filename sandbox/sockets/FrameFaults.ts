import type { JsonMap } from '../../src/domain/json/parseJson';
import {
  readInteger,
  readNumber,
  readText,
  required,
  UnexpectedJsonError,
} from '../../src/domain/json/read';
import type { Message2ClientCmd } from '../../src/server/sockets/commands';

type Bytes = Uint8Array<ArrayBuffer>;
type Send = (frame: Bytes) => void;
type Fault = (
  frame: Bytes,
  send: Send,
  order: JsonMap,
  count: number,
  held: (() => void)[],
) => void;

/**
 * The faults that a frame can meet. `count` is the number of frames affected so far, `held` sends the frames that are
 * held back.
 */
const kinds = {
  slow: (frame, send, order) =>
    void setTimeout(() => send(frame), (readNumber(order, 'seconds') ?? 1) * 1000),
  cut: (frame, send) => send(frame.slice(0, frame.length >> 1)),
  garble: (frame, send) => send(frame.map((byte, index) => (index > 4 ? byte ^ 1 : byte))),
  repeat(frame, send) {
    send(frame);
    send(frame);
  },
  /** Swaps every two frames. A last one without a partner follows later. */
  reorder(frame, send, _, count, held) {
    const release = () => held.pop()?.();
    if (count % 2 === 0) {
      held.push(() => send(frame));
      setTimeout(release, 1000);
    } else {
      send(frame);
      release();
    }
  },
  silent() {},
} satisfies Record<string, Fault>;

/** The fault that a test has ordered for the chat's frames. */
export class FrameFaults {
  #order: JsonMap | undefined;
  #count = 0;
  readonly #held: (() => void)[] = [];

  /** Applies to the next `times` frames, or until "none". `cmd` limits it to one command. */
  set(order: JsonMap) {
    const name = required(readText, order, 'chatFault');
    if (name !== 'none' && !(name in kinds))
      throw new UnexpectedJsonError('chatFault', `none, ${Object.keys(kinds).join(', ')}`);
    this.#order = name === 'none' ? undefined : order;
    this.#count = 0;
  }

  pass(cmd: Message2ClientCmd, frame: Bytes, send: Send) {
    const order = this.#order;
    if (!order || (order.cmd ?? cmd) !== cmd) return send(frame);
    const count = this.#count++;
    if (this.#count >= (readInteger(order, 'times') ?? Infinity)) this.#order = undefined;
    kinds[order.chatFault as keyof typeof kinds](frame, send, order, count, this.#held);
  }
}
