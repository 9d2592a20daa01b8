import { asMap, readFlag } from '../../src/domain/json/read';
import { Refusal } from '../protocol/Refusal';
import type { Packets } from '../records/Packets';
import type { Tell } from '../sockets/Tell';
import type { Account, Accounts } from '../state/Accounts';
import type { Clock } from '../state/Clock';
import type { Ledger } from '../state/Ledger';
import type { Settings } from '../state/settings';
import { Applications } from './Applications';
import { Friends } from './Friends';
import { Groups } from './Groups';
import { type Member, Members } from './Members';
import { Messages, type Place } from './Messages';
import { RedPackets } from './money/RedPackets';
import { Transfers } from './money/Transfers';
import { Pictures } from './Pictures';

/** The parts of the server that the chat works with. */
interface Surroundings {
  readonly clock: Clock;
  readonly accounts: Accounts;
  readonly ledger: Ledger;
  readonly settings: Settings;
  readonly packets: Packets;
}

/** The server side of the chat. */
export class Chat {
  readonly members: Members;
  readonly messages: Messages;
  readonly friends = new Friends();
  readonly groups: Groups;
  readonly applications: Applications;
  readonly packets: RedPackets;
  readonly transfers: Transfers;
  readonly pictures = new Pictures();
  /** Called at the first visit of a member without seed data. */
  onNewcomer = (_member: Member) => {};

  constructor(private readonly server: Surroundings) {
    const { accounts, clock, ledger, settings, packets } = server;
    this.members = new Members(accounts, clock);
    this.messages = new Messages(clock);
    this.groups = new Groups(clock);
    this.applications = new Applications(clock, this.friends, this.groups);
    this.packets = new RedPackets(clock, ledger, settings, this.messages, packets);
    this.transfers = new Transfers(clock, ledger, settings);
  }

  now() {
    return this.server.clock.now();
  }

  /** Returns expired packets and transfers to their senders. */
  settle() {
    this.packets.settle();
    this.transfers.settle();
  }

  /** Opens a channel and sends what is pending. Returns a function that closes it. */
  enter(account: Account, tell: Tell) {
    const member = this.members.of(account);
    if (!account.isSeed && !member.hasEntered) this.onNewcomer(member);
    member.hasEntered = true;
    tell('initChatData', '');
    const { mailbox } = member;
    mailbox.open(tell);
    mailbox.tellCount();
    this.applications.tellCounts(member);
    this.friends.announce(member);
    return () => {
      mailbox.close(tell);
      this.friends.announce(member);
    };
  }

  /** Rejects a feature that the platform has switched off. */
  checkSwitch(name: string) {
    if (!readFlag(asMap(this.server.settings.IM_CHAT_CONFIG), name))
      throw new Refusal('chat_closed', '系统已关闭此功能');
  }

  /** Returns the friendship or group. Rejects members who don't belong to it. */
  findPlace(member: Member, relationType: string, relationId: string): Place {
    if (relationType === 'friend') return this.friends.find(member, relationId);
    const group = this.groups.find(relationId);
    if (!group.members.includes(member)) throw new Refusal('not_in_group', '您不在此群中');
    return group;
  }
}

export const checkMaySpeak = (member: Member, place: Place) => {
  if (place.relationType === 'friend' || place.admins.has(member)) return;
  if (place.isMuted) throw new Refusal('muted', '群主已开启全员禁言');
  if (place.muted.has(member)) throw new Refusal('muted', '您已被禁言');
};
