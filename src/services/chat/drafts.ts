import { tabTexts } from '../../device/tabTexts';
import type { Conversation } from '../../domain/chat/Conversation';
import { parseJson } from '../../domain/json/parseJson';
import { asMap, readText, required } from '../../domain/json/read';
import { store } from '../../store/store';

interface Draft {
  readonly text: string;
  /** The names of mentioned members by chat id. */
  readonly mentions: ReadonlyMap<string, string>;
}

const nothing: Draft = { text: '', mentions: new Map() };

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

/** The unsent text of each conversation. Drafts last until the tab closes or the member logs out. */
export const drafts = {
  find(conversation: Conversation): Draft {
    try {
      return readDraft(tabTexts.find(getKey(conversation)) ?? '');
    } catch {
      return nothing;
    }
  },

  keep(conversation: Conversation, draft: Draft) {
    const mentions = Object.fromEntries(draft.mentions);
    tabTexts.keep(getKey(conversation), JSON.stringify({ text: draft.text, mentions }));
  },
};
