/*
 * Hands `usePagedList` a fetch that returns the whole group as one page, whatever page is asked
 * for. `groupId` is also the filter, and members are told apart by `id`.
 */
import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { Paginator } from '../../../domain/paging/Paginator';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { usePagedList } from '../../../ui/list/usePagedList';

/** Loads all members of a group, for a `GroupMembers`. */
export const useGroupMembers = (groupId: string) =>
  usePagedList({
    fetch: async () => ({
      data: await ChatImApi.getGroupUsers(groupId),
      paginator: Paginator.initial,
    }),
    filter: groupId,
    getKey: ({ id }: ChatUserInfo) => id,
  });
