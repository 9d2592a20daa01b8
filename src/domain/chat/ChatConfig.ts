/*
 * Reads the chat settings from JSON into one record, where a missing or null switch counts as
 * false.
 */
import { orElse, readFlag, readText } from '../json/read';
import { record } from '../json/record';

/** The chat features that the platform has enabled. */
export interface ChatConfig extends ReturnType<typeof ChatConfig.fromJson> {}
/**
 * shareUrl and copyText have no fallback and can be undefined, whereas a missing timeline text
 * becomes empty.
 */
export const ChatConfig = {
  fromJson: record({
    isOpenChat: orElse(readFlag, false),
    allowUserAddFriend: orElse(readFlag, false),
    allowUserCreateGroup: orElse(readFlag, false),
    allowGroupAdminInvitationUser: orElse(readFlag, false),
    allowUserApplyGroup: orElse(readFlag, false),
    allowShareOrder: orElse(readFlag, false),
    shareUrl: readText,
    copyText: readText,
    timelineTabName: orElse(readText, ''),
    timelineUrl: orElse(readText, ''),
  }),
};
