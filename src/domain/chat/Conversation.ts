export type RelationType = 'friend' | 'group';

/** With the friend who has this chat id, or in the group that has this id. */
export interface Conversation {
  readonly relationType: RelationType;
  readonly relationId: string;
}

export const isSameConversation = (one: Conversation | null, other: Conversation) =>
  one?.relationType === other.relationType && one.relationId === other.relationId;
