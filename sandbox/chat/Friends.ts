/*
 * Keeps friendships as pairs of members and tells both sides when one begins or ends. One shared
 * object serves both members, so whatever is sent is worked out for a given reader: the partner's
 * data with the reader's own remark.
 */
import type { JsonMap } from '../../src/domain/json/parseJson';
import { Refusal } from '../protocol/Refusal';
import { describeMember, type Member } from './Members';

export interface Friendship {
  readonly relationType: 'friend';
  readonly members: readonly [Member, Member];
  /** Each member's own name for the other. */
  readonly remarks: Map<Member, string>;
}

/**
 * The member must belong to the friendship. For anyone else this returns the first of the two.
 */
export const findPartner = ({ members: [one, other] }: Friendship, member: Member) =>
  member === one ? other : one;

/** The friend as the reader sees them. A deleted remark is sent as an empty text. */
export const describeFriend = (friendship: Friendship, reader: Member): JsonMap => {
  const remarkName = friendship.remarks.get(reader);
  return {
    ...describeMember(findPartner(friendship, reader)),
    ...(remarkName !== undefined && { remarkName }),
  };
};

export class Friends {
  #all: readonly Friendship[] = [];

  list(member: Member) {
    return this.#all.filter(({ members }) => members.includes(member));
  }

  has(member: Member, other: Member) {
    return this.list(member).some((friendship) => findPartner(friendship, member) === other);
  }

  /**
   * Searches only the member's own friendships, so the id of an existing member who isn't a friend
   * is refused as well.
   */
  find(member: Member, friendId: string): Friendship {
    const found = this.list(member).find(
      (friendship) => findPartner(friendship, member).id === friendId,
    );
    if (!found) throw new Refusal('not_friends', '对方还不是您的好友');
    return found;
  }

  /**
   * Doesn't check for an existing friendship, so callers ask has first. Both remarks start out
   * unset.
   */
  add(one: Member, other: Member): Friendship {
    const friendship: Friendship = {
      relationType: 'friend',
      members: [one, other],
      remarks: new Map(),
    };
    this.#all = [...this.#all, friendship];
    for (const member of friendship.members) this.tell(friendship, member);
    return friendship;
  }

  /**
   * Each side receives the id of the other. The remarks vanish with the object, so a later
   * friendship between the two starts without them.
   */
  remove(friendship: Friendship) {
    this.#all = this.#all.filter((candidate) => candidate !== friendship);
    for (const member of friendship.members)
      member.mailbox.tell('removeFriend', findPartner(friendship, member).id);
  }

  /** Sends the friend's current data to the reader. */
  tell(friendship: Friendship, reader: Member) {
    reader.mailbox.tell('updateFriend', describeFriend(friendship, reader));
  }

  /** Sends the member's current data to all friends. */
  announce(member: Member) {
    // The description is made at the moment of sending. Chat calls this after a channel opens or
    // closes, so friends see the new online state.
    for (const friendship of this.list(member))
      this.tell(friendship, findPartner(friendship, member));
  }
}
