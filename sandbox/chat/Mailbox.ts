import type { JsonMap } from '../../src/domain/json/parseJson';
import type { Message2ClientCmd } from '../../src/server/sockets/commands';
import type { Tell } from '../sockets/Channels';
import type { Clock } from '../state/Clock';

interface Copy {
  readonly cmd: Message2ClientCmd;
  readonly body: JsonMap;
  sentTime: number;
}

/** How long a copy that was sent waits for its acknowledgement. */
const patience = 10_000;

/** The way to one member: the open channels, and copies of what the member hasn't acknowledged yet. */
export class Mailbox {
  readonly #channels = new Set<Tell>();
  readonly #copies = new Map<string, Copy>();

  constructor(private readonly clock: Clock) {}

  get isOnline() {
    return this.#channels.size > 0;
  }

  /** A new channel knows nothing of what others were sent. */
  open(tell: Tell) {
    this.#channels.add(tell);
    for (const copy of this.#copies.values()) copy.sentTime = 0;
  }

  close(tell: Tell) {
    this.#channels.delete(tell);
  }

  tell: Tell = (cmd, body) => {
    for (const tell of this.#channels) tell(cmd, body);
  };

  /** Tells it now and keeps a copy until it is acknowledged. */
  deliver(cmd: Message2ClientCmd, uuid: string, body: JsonMap) {
    const sentTime = this.isOnline ? this.clock.now() : 0;
    this.#copies.set(`${cmd} ${uuid}`, { cmd, body, sentTime });
    this.tell(cmd, body);
  }

  acknowledge(cmd: string, uuid: string) {
    this.#copies.delete(`${cmd} ${uuid}`);
    this.tellCount();
  }

  /** Sends what is kept, oldest first. */
  sendKept() {
    const now = this.clock.now();
    for (const copy of this.#copies.values()) {
      if (Math.abs(now - copy.sentTime) < patience) continue;
      copy.sentTime = now;
      this.tell(copy.cmd, { ...copy.body, isOutlineMessage: true });
    }
  }

  tellCount() {
    this.tell('outlineMessageCount', this.#copies.size);
  }

  /** Whoever has left a group never acknowledges what was said there. */
  dropGroup(groupId: string) {
    for (const [key, { body }] of this.#copies)
      if (groupId === body.groupId || groupId === body.relationId) this.#copies.delete(key);
  }
}
