export type RelationType = 'friend' | 'group';

/** A conversation with a friend (`relationId` is the chat id) or in a group (the group's id). */
export interface Conversation {
  readonly relationType: RelationType;
  readonly relationId: string;
}

export const isSameConversation = (one: Conversation | null, other: Conversation) =>
  one?.relationType === other.relationType && one.relationId === other.relationId;
