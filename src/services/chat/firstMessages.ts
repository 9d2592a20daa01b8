import { DatabaseAnswerEvent } from '../../device/chatDatabase/DatabaseAnswerEvent';
import { type Conversation, isSameConversation } from '../../domain/chat/Conversation';
import { eventBus } from '../../store/eventBus';
import { chatHistory, type MessagePage } from './chatHistory';
import { type ChatLogin, getChatLogin } from './chatLogin';

interface FirstMessages {
  readonly login: ChatLogin | undefined;
  readonly conversation: Conversation;
  readonly reading: Promise<MessagePage>;
  /** The result of `reading`, as soon as it is known. */
  page?: MessagePage;
}

let last: FirstMessages | undefined;

/** The newest messages of a conversation that is about to open. */
export const firstMessages = {
  /** Reads them, so that the page can render them at once. */
  request(conversation: Conversation) {
    const reading = chatHistory.findMessages(conversation);
    const requested: FirstMessages = { login: getChatLogin(), conversation, reading };
    last = requested;
    reading.then(
      (page) => {
        requested.page = page;
      },
      // The page handles the failure.
      () => {},
    );
  },

  /** Returns the request for a conversation, unless something has changed since. */
  find(conversation: Conversation): FirstMessages | undefined {
    if (!last || last.login !== getChatLogin()) return undefined;
    return isSameConversation(last.conversation, conversation) ? last : undefined;
  },
};

// An open page follows changes itself, but it would miss those before its first render.
eventBus.listen(DatabaseAnswerEvent, ({ answer }) => {
  if (!answer.name.startsWith('find')) last = undefined;
});
