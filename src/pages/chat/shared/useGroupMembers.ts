import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { Paginator } from '../../../domain/paging/Paginator';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { usePagedList } from '../../../ui/list/usePagedList';

/** The members of a group, for a `GroupMembers`. The server gives them all at once. */
export const useGroupMembers = (groupId: string) =>
  usePagedList({
    fetch: async () => ({
      data: await ChatImApi.getGroupUsers(groupId),
      paginator: Paginator.initial,
    }),
    filter: groupId,
    getKey: ({ id }: ChatUserInfo) => id,
  });
