import { DateUtil } from '../time/DateUtil';
import type { ChatApplication } from './ChatApplication';
import type { Conversation } from './Conversation';

/** An application as the list shows it. */
export interface ListedApplication {
  readonly name: string;
  readonly avatar: string | undefined;
  readonly note: string;
  /** Whether the reader can accept or reject it. */
  readonly canDecide: boolean;
  /** The conversation that an accepted application has opened. */
  readonly conversation: (Conversation & { readonly title: string }) | undefined;
}

const isWaiting = ({ state }: ChatApplication) => state?.code === 0;
const isAgreed = ({ state }: ChatApplication) => state?.code === 1;

const formatDay = ({ createdTime }: ChatApplication) =>
  createdTime === undefined ? '' : DateUtil.formatDate(new Date(createdTime));

/** Describes an application for a friendship, sent or received by the reader. */
export const describeFriendApplication = (
  application: ChatApplication,
  ownId: string | undefined,
  friends: Readonly<Record<string, unknown>>,
): ListedApplication => {
  const isSent = application.chatId === ownId;
  const {
    id,
    nickName: name = '',
    avatar,
  } = (isSent ? application.relationObject : application.applyUserInfo) ?? {};
  return {
    name,
    avatar,
    note: isSent ? `${formatDay(application)} 添加他为好友` : '添加您为好友',
    canDecide: !isSent && isWaiting(application),
    conversation:
      id !== undefined && isAgreed(application) && friends[id]
        ? { title: name, relationType: 'friend', relationId: id }
        : undefined,
  };
};

/** Describes an application or invitation to a group. Administrators read it from the group's side. */
export const describeGroupApplication = (
  application: ChatApplication,
  ownId: string | undefined,
): ListedApplication | undefined => {
  const { relationObject: group, applyUserInfo: person, isInvite } = application;
  if (!group) return undefined;
  const { id, name: title = '' } = group;
  const isAdmin = ownId !== undefined && group.adminUsers.includes(ownId);
  const isAboutPerson = isAdmin || isInvite;
  const listNote = () => {
    if (isAdmin) return isInvite ? `您邀请他加入群：${title}` : `申请加入群:${title}`;
    return isInvite ? `邀请您加入群：${title}` : `${formatDay(application)} 申请加入`;
  };
  return {
    name: (isAboutPerson ? person?.nickName : title) ?? '',
    avatar: (isAboutPerson ? person : group)?.avatar,
    note: listNote(),
    canDecide: isAdmin !== isInvite && isWaiting(application),
    conversation:
      id !== undefined && isAgreed(application)
        ? { title, relationType: 'group', relationId: id }
        : undefined,
  };
};
