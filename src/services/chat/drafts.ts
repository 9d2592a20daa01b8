import { tabTexts } from '../../device/tabTexts';
import type { Conversation } from '../../domain/chat/Conversation';
import { parseJson } from '../../domain/json/parseJson';
import { asMap, readText, required } from '../../domain/json/read';
import { store } from '../../store/store';

interface Draft {
  readonly text: string;
  /** The names of the members who have been mentioned, by their chat ids. */
  readonly mentions: ReadonlyMap<string, string>;
}

const nothing: Draft = { text: '', mentions: new Map() };
const kept = new Map<string, Draft>();

const getKey = ({ relationType, relationId }: Conversation) =>
  ['draft', store.getState().authInfo?.id, relationType, relationId].join();

const readDraft = (text: string): Draft => {
  const draft = asMap(parseJson(text));
  const names = Object.entries(asMap(draft.mentions));
  return {
    text: required(readText, draft, 'text'),
    mentions: new Map(names.map(([chatId, name]) => [chatId, String(name)])),
  };
};

const findKept = (key: string): Draft => {
  try {
    return readDraft(tabTexts.find(key) ?? '');
  } catch {
    return nothing;
  }
};

/** What the member has typed in each conversation and not sent, as long as the tab lasts. */
export const drafts = {
  find(conversation: Conversation): Draft {
    const key = getKey(conversation);
    return kept.get(key) ?? findKept(key);
  },
  keep(conversation: Conversation, draft: Draft) {
    const key = getKey(conversation);
    kept.set(key, draft);
    const mentions = Object.fromEntries(draft.mentions);
    tabTexts.keep(key, JSON.stringify({ text: draft.text, mentions }));
  },
};
