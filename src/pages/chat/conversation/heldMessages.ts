import type { ChatMessage } from '../../../domain/chat/ChatMessage';

/** The messages that an open conversation holds, the oldest first. */
export type HeldMessages = readonly ChatMessage[];

/** Takes in a message that came or was sent, or its new form, at the place that its time gives it. */
export const holdMessage = (held: HeldMessages, message: ChatMessage): HeldMessages => {
  const former = held.find(({ uuid }) => uuid === message.uuid);
  const others = former ? held.filter((other) => other !== former) : held;
  let place = others.length;
  while (place > 0 && (others[place - 1]?.timeline ?? 0) > message.timeline) place -= 1;
  // What was there when the conversation opened doesn't become new.
  const isRead = former?.isRead ?? 0;
  return [...others.slice(0, place), { ...message, isRead }, ...others.slice(place)];
};

/**
 * Takes in a page of the history, which comes newest first. Whoever has the conversation open has read it. What is held
 * already is as new as what is stored.
 */
export const holdPage = (held: HeldMessages, page: readonly ChatMessage[]): HeldMessages => {
  const uuids = new Set(held.map(({ uuid }) => uuid));
  const older = page.filter(({ uuid }) => !uuids.has(uuid) && uuids.add(uuid)).reverse();
  return [...older.map((message) => ({ ...message, isRead: 1 })), ...held].sort(
    (one, other) => one.timeline - other.timeline,
  );
};
