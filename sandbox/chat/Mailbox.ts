import type { JsonMap } from '../../src/domain/json/parseJson';
import type { Message2ClientCmd } from '../../src/server/sockets/commands';
import type { Tell } from '../sockets/Tell';
import type { Clock } from '../state/Clock';

interface Copy {
  readonly cmd: Message2ClientCmd;
  readonly body: JsonMap;
  sentTime: number;
}

/** Milliseconds until an unacknowledged message is sent again. */
const patience = 10_000;

/** Delivers messages to one member's open channels, and keeps a copy of each until it is acknowledged. */
export class Mailbox {
  readonly #channels = new Set<Tell>();
  readonly #copies = new Map<string, Copy>();

  constructor(private readonly clock: Clock) {}

  get isOnline() {
    return this.#channels.size > 0;
  }

  /** Adds a channel. It receives all kept messages, even those that other channels have received. */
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

  /** Sends a message now and keeps a copy until it is acknowledged. */
  deliver(cmd: Message2ClientCmd, uuid: string, body: JsonMap) {
    const sentTime = this.isOnline ? this.clock.now() : 0;
    this.#copies.set(`${cmd} ${uuid}`, { cmd, body, sentTime });
    this.tell(cmd, body);
  }

  acknowledge(cmd: string, uuid: string) {
    this.#copies.delete(`${cmd} ${uuid}`);
    this.tellCount();
  }

  /** Sends the kept messages, oldest first. */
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

  /** Drops the group's messages, which a former member would never acknowledge. */
  dropGroup(groupId: string) {
    for (const [key, { body }] of this.#copies)
      if (groupId === body.groupId || groupId === body.relationId) this.#copies.delete(key);
  }
}
