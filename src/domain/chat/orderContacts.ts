/*
 * Filters chat groups or friends by a search text and sorts them by a text key. Both exported
 * functions hand `order` a way to get the name and the key, and the caller supplies the function
 * that turns a name into initials. Online friends come first because their keys start with 0 and
 * the others' with 1.
 */
import type { ChatGroupInfo } from './ChatGroupInfo';
import { ChatUserInfo } from './ChatUserInfo';

type GetInitials = (name: string) => string;

/** Filters contacts by name, ignoring case, and sorts them by their keys. */
const order = <T>(
  contacts: readonly T[],
  searchText: string,
  getName: (contact: T) => string | undefined,
  getKey: (contact: T, name: string) => string,
): readonly T[] => {
  const wanted = searchText.toLowerCase();
  // A contact without a name counts as empty and is found only by an empty search. Equal keys
  // compare as 0, which keeps their given order. `map` creates a new array, so sorting leaves the
  // caller's list alone.
  return contacts
    .map((contact) => ({ contact, name: getName(contact) ?? '' }))
    .filter(({ name }) => name.toLowerCase().includes(wanted))
    .map(({ contact, name }) => ({ contact, key: getKey(contact, name) }))
    .sort((one, other) => Number(one.key > other.key) - Number(one.key < other.key))
    .map(({ contact }) => contact);
};

export const orderGroups = (
  groups: readonly ChatGroupInfo[],
  getInitials: GetInitials,
  searchText = '',
) =>
  order(
    groups,
    searchText,
    ({ name }) => name,
    (_, name) => getInitials(name),
  );

/** Lists friends who are online first. */
export const orderFriends = (
  friends: readonly ChatUserInfo[],
  getInitials: GetInitials,
  searchText = '',
) =>
  order(
    friends,
    searchText,
    ChatUserInfo.getDtailName,
    ({ online }, name) => `${online ? 0 : 1}${getInitials(name)}`,
  );
