import type { Json } from '../json/parseJson';
import { asMap, readFlag, readText } from '../json/read';

/** What the server has switched on in chat. */
export interface ChatConfig {
  readonly isOpenChat: boolean;
  readonly allowUserAddFriend: boolean;
  readonly allowUserCreateGroup: boolean;
  readonly allowGroupAdminInvitationUser: boolean;
  readonly allowUserApplyGroup: boolean;
  readonly allowShareOrder: boolean;
  readonly shareUrl?: string | undefined;
  readonly copyText?: string | undefined;
  readonly timelineTabName: string;
  readonly timelineUrl: string;
}

export const ChatConfig = {
  fromJson(json: Json): ChatConfig {
    const map = asMap(json);
    return {
      isOpenChat: readFlag(map, 'isOpenChat') ?? false,
      allowUserAddFriend: readFlag(map, 'allowUserAddFriend') ?? false,
      allowUserCreateGroup: readFlag(map, 'allowUserCreateGroup') ?? false,
      allowGroupAdminInvitationUser: readFlag(map, 'allowGroupAdminInvitationUser') ?? false,
      allowUserApplyGroup: readFlag(map, 'allowUserApplyGroup') ?? false,
      allowShareOrder: readFlag(map, 'allowShareOrder') ?? false,
      shareUrl: readText(map, 'shareUrl'),
      copyText: readText(map, 'copyText'),
      timelineTabName: readText(map, 'timelineTabName') ?? '',
      timelineUrl: readText(map, 'timelineUrl') ?? '',
    };
  },
};
