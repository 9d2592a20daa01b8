import { asMap, readFlag } from '../../src/domain/json/read';
import { Refusal } from '../protocol/Refusal';
import type { Tell } from '../sockets/Channels';
import type { Account } from '../state/Accounts';
import type { State } from '../state/State';
import { Applications } from './Applications';
import { Friends } from './Friends';
import { Groups } from './Groups';
import { type Member, Members } from './Members';
import { Messages, type Place } from './Messages';
import { RedPackets } from './money/RedPackets';
import { Transfers } from './money/Transfers';
import { Pictures } from './Pictures';

/** The chat's side of the server. */
export class Chat {
  readonly members: Members;
  readonly messages: Messages;
  readonly friends = new Friends();
  readonly groups: Groups;
  readonly applications: Applications;
  readonly packets: RedPackets;
  readonly transfers: Transfers;
  readonly pictures = new Pictures();
  /** Called when a member who isn't from the start comes for the first time. */
  onNewcomer = (_member: Member) => {};

  constructor(
    private readonly state: Pick<State, 'clock' | 'accounts' | 'ledger' | 'settings' | 'packets'>,
  ) {
    const { accounts, clock, ledger, settings } = state;
    this.members = new Members(accounts, clock);
    this.messages = new Messages(clock);
    this.groups = new Groups(clock);
    this.applications = new Applications(clock, this.friends, this.groups);
    this.packets = new RedPackets(clock, ledger, settings, this.messages, state.packets);
    this.transfers = new Transfers(clock, ledger, settings);
  }

  now() {
    return this.state.clock.now();
  }

  /** Sends back the money that nobody has taken in time. */
  settle() {
    this.packets.settle();
    this.transfers.settle();
  }

  /** Opens a channel, tells it that it is ready and what waits, and gives what closes it. */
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

  /** Refuses what the platform has switched off for everybody. */
  checkSwitch(name: string) {
    if (!readFlag(asMap(this.state.settings.IM_CHAT_CONFIG), name))
      throw new Refusal('chat_closed', '系统已关闭此功能');
  }

  /** Where the member talks with a friend or a group, for those who belong there. */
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
