/*
 * Keeps requests for friendships and groups, and invitations to groups, in one list in order of
 * creation. A new entry waits until someone entitled decides it, and consent then changes the
 * friends or the group. After each change to the list or a state, the members who may decide get
 * fresh counts, so the change must come before the message.
 */
import type { JsonMap } from '../../src/domain/json/parseJson';
import { Refusal } from '../protocol/Refusal';
import type { Clock } from '../state/Clock';
import type { Friends } from './Friends';
import { describeGroup, type Group, type Groups } from './Groups';
import { describeMember, type Member } from './Members';

/**
 * The order matters: clients receive the position as the code, so waiting is 0, agree 1 and refuse
 * 2.
 */
const states = { waiting: '待处理', agree: '已同意', refuse: '已拒绝' } as const;
export type Decision = 'agree' | 'refuse';

/** An application for a friendship or a group, or an invitation to a group. */
export interface Application {
  readonly id: number;
  readonly createdTime: number;
  /** The member who would become a friend or join. */
  readonly applicant: Member;
  readonly friend?: Member;
  readonly group?: Group;
  /** The member who invited the applicant. The applicant then decides. */
  readonly inviter?: Member;
  state: keyof typeof states;
}

type Wish = Pick<Application, 'applicant' | 'friend' | 'group' | 'inviter'>;

/**
 * Only the invited member decides an invitation. Otherwise it is the requested friend or any
 * current administrator, so one appointed later may decide older applications too.
 */
const mayDecide = ({ applicant, friend, group, inviter }: Application, member: Member) =>
  inviter ? applicant === member : friend === member || group?.admins.has(member) === true;

export class Applications {
  #all: readonly Application[] = [];
  #nextId = 300_001;

  constructor(
    private readonly clock: Clock,
    private readonly friends: Friends,
    private readonly groups: Groups,
  ) {}

  /** Adds an application unless the same one is pending. */
  add(wish: Wish) {
    // Only the presence of an inviter is compared, not who it is: a second invitation by someone
    // else counts as a repeat, while a member's own application may wait beside an invitation.
    // Requests in opposite directions between two members also differ.
    const isRepeated = this.#all.some(
      ({ applicant, friend, group, inviter, state }) =>
        state === 'waiting' &&
        applicant === wish.applicant &&
        friend === wish.friend &&
        group === wish.group &&
        !inviter === !wish.inviter,
    );
    if (isRepeated) return;
    const application: Application = {
      ...wish,
      id: this.#nextId++,
      createdTime: this.clock.now(),
      state: 'waiting',
    };
    this.#all = [...this.#all, application];
    this.#tellDeciders(application);
  }

  decide(member: Member, id: string, decision: Decision) {
    const application = this.#all.find((candidate) => String(candidate.id) === id);
    // An unknown id and a missing right give the same refusal.
    if (!application || !mayDecide(application, member))
      throw new Refusal('application_unknown', '您不能处理此申请');
    // Each application is decided once. If two administrators answer, the second gets this refusal
    // and the first decision stands.
    if (application.state !== 'waiting') throw new Refusal('application_done', '该申请已处理');
    const { applicant, friend, group } = application;
    application.state = decision;
    if (decision === 'agree') {
      // The two may have become friends since, for example through a request in the other
      // direction. Friends.add doesn't look for an existing friendship, so the check belongs here.
      if (friend && !this.friends.has(applicant, friend)) this.friends.add(applicant, friend);
      if (group) this.groups.join(group, applicant);
    }
    // Tells all deciders, not just the one who acted, because the count drops for the other
    // administrators as well.
    this.#tellDeciders(application);
  }

  /** Removes the applications for a dissolved group. */
  forget(group: Group) {
    // Picked out before the removal, because their deciders must be told afterwards, when the
    // counts no longer include them.
    const gone = this.#all.filter((application) => application.group === group);
    this.#all = this.#all.filter((application) => application.group !== group);
    for (const application of gone) this.#tellDeciders(application);
  }

  /** The applications that a member has sent, may decide or may see as an administrator, newest first. */
  list(member: Member, relationType: 'friend' | 'group') {
    // The filters create a new array, so reversing it leaves the stored order alone.
    return this.#all
      .filter(({ group }) => (group ? 'group' : 'friend') === relationType)
      .filter(
        (application) =>
          application.applicant === member ||
          application.friend === member ||
          application.group?.admins.has(member),
      )
      .reverse();
  }

  /**
   * Narrower than the full list: leaves out what the member has merely sent, and invitations that
   * an administrator can see but not decide.
   */
  listWaiting(member: Member, relationType: 'friend' | 'group') {
    return this.list(member, relationType).filter(
      (application) => application.state === 'waiting' && mayDecide(application, member),
    );
  }

  tellCounts(member: Member) {
    member.mailbox.tell('updateNeedHandleApplyCount', {
      needHandleFriendApplyCount: this.listWaiting(member, 'friend').length,
      needHandleGroupApplyCount: this.listWaiting(member, 'group').length,
    });
  }

  #tellDeciders(application: Application) {
    const { applicant, friend, group, inviter } = application;
    // Must name the same members as mayDecide, or someone's count would go stale.
    const deciders = inviter ? [applicant] : friend ? [friend] : (group?.admins ?? []);
    for (const member of deciders) this.tellCounts(member);
  }
}

/** Describes an application for one reader. An invitation names the other side. */
export const describeApplication = (application: Application, reader: Member): JsonMap => {
  const { id, createdTime, applicant, friend, group, inviter, state } = application;
  // An invited member sees who invited them. Every other reader, such as an administrator, sees
  // the applicant.
  const shown = inviter && applicant === reader ? inviter : applicant;
  return {
    id,
    createdTime,
    chatId: applicant.id,
    applyUserInfo: describeMember(shown),
    ...(friend && { relationObject: describeMember(friend) }),
    ...(group && { relationObject: describeGroup(group) }),
    isInvite: { flag: inviter !== undefined },
    state: { code: Object.keys(states).indexOf(state), descrip: states[state] },
  };
};
