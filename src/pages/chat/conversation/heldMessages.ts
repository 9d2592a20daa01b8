import type { ChatMessage } from '../../../domain/chat/ChatMessage';

/** The messages that an open conversation holds, the oldest first. */
export type HeldMessages = readonly ChatMessage[];

/**
 * Takes in a message that came or was sent, or takes its new form, in the place that its time gives it. What has been
 * read stays read.
 */
export const holdMessage = (held: HeldMessages, message: ChatMessage): HeldMessages => {
  const last = held.findIndex(({ uuid }) => uuid === message.uuid);
  const isRead = held[last]?.isRead ?? 0;
  const others = last < 0 ? held : held.filter((_, place) => place !== last);
  let place = others.length;
  while (place > 0 && (others[place - 1]?.timeline ?? 0) > message.timeline) place -= 1;
  return [...others.slice(0, place), { ...message, isRead }, ...others.slice(place)];
};

/** Takes in a page of the history, newest first as it was read. What is held already is newer than the stored one. */
export const holdPage = (held: HeldMessages, page: readonly ChatMessage[]): HeldMessages => {
  const uuids = new Set(held.map(({ uuid }) => uuid));
  const older = page.filter(({ uuid }) => !uuids.has(uuid)).reverse();
  return [...older, ...held].sort((one, other) => one.timeline - other.timeline);
};
