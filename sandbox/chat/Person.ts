/*
 * Lets a simulated member take part in the chat by itself. What the chat delivers reaches `#hear`,
 * which acknowledges each message at once and leaves the reaction to `#soon`. When the delay is
 * over, `#react` looks up the place again and picks the reaction by message type: open a red
 * packet, accept a transfer, or answer a text. Everything the member sends goes out through
 * `#say`, which checks its right to speak first.
 */
import { type Json, type JsonMap, parseJson } from '../../src/domain/json/parseJson';
import { asMap, readId, readText, required } from '../../src/domain/json/read';
import type { Message2ClientCmd } from '../../src/server/sockets/commands';
import { isCallersFault } from '../protocol/isCallersFault';
import { type Chat, checkMaySpeak } from './Chat';
import type { Member } from './Members';
import { findRelationId, type Place } from './Messages';
import { describePacket } from './money/RedPacket';
import { type PacketOrder, thunderQuantity } from './money/RedPackets';
import { describeTransfer } from './money/Transfers';

const replies = {
  friend: [
    '好呀，听你的。',
    '收到。你说“红包”，我就发一个给你。',
    '哈哈，说得对！',
    '说“转账”，我请你喝咖啡。',
    '我刚泡了茶，边喝边聊。',
  ],
  group: ['欢迎欢迎，随便聊。', '说“扫雷”或者“牛牛”，我来发包。', '赞成！', '这个我也想知道。'],
};

/** The packet that a simulated member sends when a message in a group mentions it. */
const wishes: Readonly<Record<string, Pick<PacketOrder, 'kind' | 'quantity' | 'thunderNum'>>> = {
  扫雷: { kind: 'thunder', quantity: thunderQuantity, thunderNum: 6 },
  牛牛: { kind: 'cattle', quantity: 4 },
  红包: { kind: 'normal', quantity: 5 },
};

/** Milliseconds until a simulated member reacts. */
const reactionTime = 800;

/** A simulated member, so that a single user has someone to chat with. */
export class Person {
  /**
   * Shared by all conversations, so the replies rotate across friends and groups together and do
   * not start anew for each.
   */
  #count = 0;

  constructor(
    private readonly chat: Chat,
    private readonly me: Member,
    /** All simulated members, in the order in which they react. */
    private readonly people: readonly Member[],
  ) {
    // `#hear` is an arrow field: it is set before this body runs and keeps its own `this`, so it
    // can be handed over bare.
    chat.enter(me.account, this.#hear);
  }

  #hear = (cmd: Message2ClientCmd, body: Json) => {
    if (cmd === 'updateNeedHandleApplyCount') this.#soon(() => this.#agreeToAll());
    if (cmd !== 'friendMessage' && cmd !== 'groupMessage') return;
    const message = asMap(body);
    this.me.mailbox.acknowledge(cmd, required(readText, message, 'uuid'));
    // Reacts to other simulated members only by opening red packets. Otherwise they would never stop talking.
    const isFromPeople = this.people.some(({ id }) => id === message.from);
    // This member is one of `people` too, so its own red packets also pass here; `#openPacket`
    // stops them.
    if (!isFromPeople || message.messageType === 'redPacket')
      this.#soon(() => this.#react(message));
  };

  #react(message: JsonMap) {
    const { chat, me } = this;
    // A group id decides the type. Without one, `friendId` names the other side as this member
    // sees it.
    const [type, id] = message.groupId ? ['group', message.groupId] : ['friend', message.friendId];
    const place = chat.findPlace(me, String(type), String(id));
    const content = required(readText, message, 'messageContent');
    if (message.messageType === 'redPacket') this.#openPacket(place, content);
    else if (message.messageType === 'transferMoney') this.#receiveTransfer(place, content);
    else if (!String(message.messageType).includes('edPacket') && this.#isSpeaker(place))
      this.#answer(place, content);
  }

  /** In a group, only the first simulated member answers. */
  #isSpeaker(place: Place) {
    return this.people.find((person) => place.members.includes(person)) === this.me;
  }

  #answer(place: Place, text: string) {
    // The order of the table decides, not the order in the text: "红包牛牛" finds 牛牛 and brings a
    // cattle packet.
    const wish = Object.keys(wishes).find((word) => text.includes(word));
    const isFriend = place.relationType === 'friend';
    // Tested before the wishes, so a friend who writes both 转账 and 红包 gets a transfer. In a group
    // the word has no effect.
    if (isFriend && text.includes('转账')) return this.#sendTransfer(place);
    if (wish) return this.#sendPacket(place, isFriend ? undefined : wishes[wish]);
    const texts = replies[place.relationType];
    // The remainder keeps the index inside the list at hand. With a count of 5, a friend gets
    // reply 5 % 5 = 0 and a group reply 5 % 4 = 1.
    this.#say(place, 'text', texts[this.#count++ % texts.length] ?? '');
  }

  /**
   * The default serves friends: a single share, so that whoever opens it receives the whole
   * 10_000.
   */
  #sendPacket(place: Place, wish = { kind: 'normal', quantity: 1 } as (typeof wishes)[string]) {
    const packet = this.chat.packets.send({ ...wish, place, sender: this.me, total: 10_000 });
    this.#say(place, 'redPacket', JSON.stringify(describePacket(packet)));
  }

  #openPacket(place: Place, content: string) {
    const { packets } = this.chat;
    const packet = packets.findFor(this.me, readId(asMap(parseJson(content)), 'id'));
    if (packet.sender === this.me) return;
    // Each simulated member in the group opens the packet, but only the speaker gives thanks, and
    // only if opening it yielded something.
    if (packets.open(packet, this.me) && this.#isSpeaker(place))
      this.#say(place, 'text', '谢谢老板的红包！');
  }

  #sendTransfer(place: Place) {
    const friend = this.chat.members.find(findRelationId(place, this.me));
    const transfer = this.chat.transfers.send(this.me, friend, 18_000);
    this.#say(place, 'transferMoney', JSON.stringify(describeTransfer(transfer)));
  }

  #receiveTransfer(place: Place, content: string) {
    const { transfers } = this.chat;
    const transfer = transfers.find(this.me, readId(asMap(parseJson(content)), 'id'));
    // The transfer may have been settled during the delay, so its state is read now and not when
    // the message arrived.
    if (transfer.to !== this.me || transfer.state !== 'waiting') return;
    transfers.receive(transfer, this.me);
    this.#say(place, 'transferMoney', JSON.stringify(describeTransfer(transfer)));
  }

  #agreeToAll() {
    const { applications } = this.chat;
    for (const type of ['friend', 'group'] as const)
      for (const { id } of applications.listWaiting(this.me, type))
        applications.decide(this.me, String(id), 'agree');
  }

  #say(place: Place, messageType: string, messageContent: string) {
    checkMaySpeak(this.me, place);
    this.chat.messages.say({ place, from: this.me, messageType, messageContent });
  }

  /** Acts after the reaction time. Rejections are ignored, since the situation may have changed. */
  #soon(act: () => void) {
    // Staggers the members: the first reacts after 800 ms, the second after 800 * 1.5 = 1200, the
    // third after 1600.
    const delay = reactionTime * (1 + this.people.indexOf(this.me) / 2);
    const attempt = () => {
      try {
        act();
      } catch (error) {
        if (!isCallersFault(error)) console.error('sandbox: a simulated member failed', error);
      }
    };
    // `unref` lets the process end while a reaction is still pending.
    setTimeout(attempt, delay).unref();
  }
}
