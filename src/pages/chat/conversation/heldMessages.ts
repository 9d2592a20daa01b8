import type { ChatMessage } from '../../../domain/chat/ChatMessage';

/** The loaded messages of an open conversation, the oldest first. */
export type HeldMessages = readonly ChatMessage[];

/** Adds a message in order of time. The server's copy of a sent message replaces it. */
export const holdMessage = (held: HeldMessages, message: ChatMessage): HeldMessages => {
  const former = held.find(({ uuid }) => uuid === message.uuid);
  // The server repeats messages. An old copy must not undo a revocation or an opened packet.
  if (former?.isSendOk === 1) return held;
  const others = former ? held.filter((other) => other !== former) : held;
  let place = others.length;
  while (place > 0 && (others[place - 1]?.timeline ?? 0) > message.timeline) place -= 1;
  // A new version doesn't make an old message new.
  const isRead = former?.isRead ?? 0;
  return [...others.slice(0, place), { ...message, isRead }, ...others.slice(place)];
};

/** Adds a page of the history, which arrives newest first, as read messages. Messages that are already loaded stay. */
export const holdPage = (held: HeldMessages, page: readonly ChatMessage[]): HeldMessages => {
  const uuids = new Set(held.map(({ uuid }) => uuid));
  const older = page.filter(({ uuid }) => !uuids.has(uuid) && uuids.add(uuid)).reverse();
  return [...older.map((message) => ({ ...message, isRead: 1 })), ...held].sort(
    (one, other) => one.timeline - other.timeline,
  );
};
