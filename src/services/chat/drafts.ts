import type { Conversation } from '../../domain/chat/Conversation';
import { store } from '../../store/store';

interface Draft {
  readonly text: string;
  /** The names of the members who have been mentioned, by their chat ids. */
  readonly mentions: ReadonlyMap<string, string>;
}

const nothing: Draft = { text: '', mentions: new Map() };
const kept = new Map<string, Draft>();

const getKey = ({ relationType, relationId }: Conversation) =>
  [store.getState().authInfo?.id, relationType, relationId].join();

/** What the member has typed in each conversation and not sent, as long as the client runs. */
export const drafts = {
  find: (conversation: Conversation): Draft => kept.get(getKey(conversation)) ?? nothing,
  keep: (conversation: Conversation, draft: Draft) => void kept.set(getKey(conversation), draft),
};
