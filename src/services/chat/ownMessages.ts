import { tabTexts } from '../../device/tabTexts';
import { type ChatMessage, FriendMessage, GroupMessage } from '../../domain/chat/ChatMessage';
import { parseJson } from '../../domain/json/parseJson';
import { asList, asMap } from '../../domain/json/read';
import { getChatOwner } from './chatLogin';

/** While a phone has unloaded the tab, another member may log in. */
const getKey = () => `ownMessages.${getChatOwner()}`;

const write = (messages: readonly ChatMessage[]) =>
  tabTexts.keep(getKey(), JSON.stringify(messages));

/**
 * The member's own messages until the device has stored them, which a full phone refuses. The server keeps no copy for
 * their sender, so they survive a reload here.
 */
export const ownMessages = {
  list(): readonly ChatMessage[] {
    try {
      return asList(parseJson(tabTexts.find(getKey()) ?? '[]')).map((json) =>
        ('groupId' in asMap(json) ? GroupMessage : FriendMessage).fromJson(json),
      );
    } catch {
      return [];
    }
  },

  /** Adds a message, or replaces an earlier version of it. */
  keep: (message: ChatMessage) =>
    write([...ownMessages.list().filter(({ uuid }) => uuid !== message.uuid), message]),

  drop(isDropped: (message: ChatMessage) => boolean) {
    const messages = ownMessages.list();
    const left = messages.filter((message) => !isDropped(message));
    if (left.length < messages.length) write(left);
  },
};
