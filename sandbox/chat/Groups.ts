/*
 * Keeps the chat groups in memory by id and tells members about every founding, joining, leaving
 * and dissolution. Current members get the whole description again after a change, while those who
 * are out get a removal notice and lose their kept group messages. Other code holds the same group
 * objects, so they are changed in place.
 */
import type { JsonMap } from '../../src/domain/json/parseJson';
import { Refusal } from '../protocol/Refusal';
import type { Clock } from '../state/Clock';
import { money } from '../state/money';
import { describeMember, type Member } from './Members';

/** The group's own limits for red packets, in thousandths, by the names that the client sends. */
export const limitNames = [
  'minNormalMoney',
  'maxNormalMoney',
  'minCattleMoney',
  'maxCattleMoney',
  'minThunderMoney',
  'maxThunderMoney',
] as const;

export interface Group {
  readonly relationType: 'group';
  readonly id: string;
  readonly createdTime: number;
  owner: Member;
  /** In order of joining, including the owner. */
  readonly members: Member[];
  /** Includes the owner. */
  admins: Set<Member>;
  readonly muted: Set<Member>;
  /** Whether only administrators may write. */
  isMuted: boolean;
  name: string;
  avatar: string;
  brief: string;
  noticeJson?: string;
  /**
   * In thousandths, like limitNames. A limit that isn't set is missing here and in the
   * description.
   */
  limits: Partial<Record<(typeof limitNames)[number], number>>;
}

const listIds = (members: Iterable<Member>) => [...members].map(({ id }) => id);

/**
 * Muted members go out as JSON text but administrators as a plain array. Limits change their names
 * on the way: minNormalMoney becomes minNormalPackageMoney.
 */
export const describeGroup = (group: Group): JsonMap => ({
  id: group.id,
  name: group.name,
  avatar: group.avatar,
  ownerId: group.owner.id,
  ownerUserInfo: describeMember(group.owner),
  brief: group.brief,
  createdTime: group.createdTime,
  userCount: group.members.length,
  disabledMessage: group.isMuted,
  disabledMessageUsers: JSON.stringify(listIds(group.muted)),
  adminUsers: listIds(group.admins),
  ...(group.noticeJson && { noticeJson: group.noticeJson }),
  ...Object.fromEntries(
    Object.entries(group.limits).map(([name, limit]) => [
      name.replace('Money', 'PackageMoney'),
      money(limit),
    ]),
  ),
});

type Founding = Pick<Group, 'owner' | 'name' | 'avatar' | 'brief'>;

export class Groups {
  readonly #byId = new Map<string, Group>();
  /**
   * Only rises, so the id of a dissolved group isn't given out again. The first group gets
   * 2000000001.
   */
  #founded = 0;

  constructor(private readonly clock: Clock) {}

  list(member: Member) {
    return [...this.#byId.values()].filter(({ members }) => members.includes(member));
  }

  find(id: string): Group {
    const group = this.#byId.get(id);
    if (!group) throw new Refusal('group_unknown', '群不存在');
    return group;
  }

  /**
   * The others must not include the owner or repeat anyone, because the member list is built
   * without removing duplicates.
   */
  found(founding: Founding, others: readonly Member[]): Group {
    this.#founded += 1;
    const group: Group = {
      relationType: 'group',
      id: String(2_000_000_000 + this.#founded),
      createdTime: this.clock.now(),
      ...founding,
      members: [founding.owner, ...others],
      admins: new Set([founding.owner]),
      muted: new Set(),
      isMuted: false,
      limits: {},
    };
    this.#byId.set(group.id, group);
    this.tell(group);
    return group;
  }

  /** Sends the group's current data to all members. */
  tell(group: Group) {
    // Nothing in it depends on the reader, so one description serves all members.
    const description = describeGroup(group);
    for (const { mailbox } of group.members) mailbox.tell('updateGroup', description);
  }

  join(group: Group, member: Member) {
    // Joining twice keeps a single entry, though the members are told again.
    if (!group.members.includes(member)) group.members.push(member);
    this.tell(group);
  }

  /**
   * Call this only for a current member: for anyone else indexOf gives -1, and splice would then
   * take out the last member.
   */
  leave(group: Group, member: Member) {
    group.members.splice(group.members.indexOf(member), 1);
    group.admins.delete(member);
    group.muted.delete(member);
    // The leaver is already off the member list, so the update below no longer reaches them and
    // they need their own notice.
    this.#forget(group, member);
    this.tell(group);
  }

  dismiss(group: Group) {
    this.#byId.delete(group.id);
    // splice(0) empties the list and returns those who were in it. Code that still holds the
    // group, such as an old message, then finds no members.
    for (const member of group.members.splice(0)) this.#forget(group, member);
  }

  #forget({ id }: Group, { mailbox }: Member) {
    // The copies go first, so that the count sent at the end no longer includes them.
    mailbox.dropGroup(id);
    mailbox.tell('removeGroup', id);
    mailbox.tellCount();
  }
}
