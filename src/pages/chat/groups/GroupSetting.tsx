import { ChatGroupNotice } from '../../../domain/chat/ChatGroupNotice';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { pageStack } from '../../../navigation/pageStack';
import { RouteHelper } from '../../../navigation/RouteHelper';
import type { CommandData } from '../../../server/sockets/commands';
import { unknownGroups } from '../../../store/slices/chatMyGroups';
import { useAppState } from '../../../store/useAppState';
import { Button } from '../../../ui/Button';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { checkChat } from '../../../ui/checkChat';
import { Modal } from '../../../ui/dialog/Modal';
import { Switch } from '../../../ui/form/Switch';
import { ErrorPage } from '../../../ui/page/ErrorPage';
import { LoadingPage } from '../../../ui/page/LoadingPage';
import { Page } from '../../../ui/page/Page';
import { LineActionBar } from '../../../ui/rows/LineActionBar';
import { LineSection } from '../../../ui/rows/LineSection';
import { useSendCommand } from '../../../ui/useSendCommand';

const noticeNames = { text: '文字公告', lottery: '开奖公告' };

type Change = Omit<CommandData['saveGroupInfo'], 'groupId'>;

/** The settings of a group. Some are for its owner only. A change shows once the server has sent the group again. */
export const GroupSetting = ({ groupId }: PageArgs<'GroupSetting'>) => {
  const { close } = usePage<'GroupSetting'>();
  const send = useSendCommand();
  const group = useAppState((state) => state.chatMyGroups[groupId]);
  const ownId = useAppState((state) => state.chatUserInfo?.id);
  const canInvite = useAppState((state) => state.chatConfig?.allowGroupAdminInvitationUser);
  const isGone = useAppState(
    ({ chatMyGroups }) => chatMyGroups !== unknownGroups && !chatMyGroups[groupId],
  );
  if (!group)
    return (
      <Page title="群组设置">
        {isGone ? (
          <ErrorPage text="您已被群主移出此群组" buttonText="返回" callBack={() => close()} />
        ) : (
          <LoadingPage />
        )}
      </Page>
    );

  const { name = '', avatar, ownerId, brief = '', disabledMessage = false } = group;
  const isOwner = ownId !== undefined && ownerId === ownId;
  const notice = ChatGroupNotice.getShownKind(group.noticeJson);
  /** Users who are no longer admins still see the rows, but can't use them. */
  const isAdmin = isOwner || (ownId !== undefined && group.adminUsers.includes(ownId));
  const byAdmin = (act: () => void) => (isAdmin ? act : undefined);

  const save = (change: Change) => send('saveGroupInfo', { groupId, ...change });

  const editAvatar = async () => {
    const chosen = await RouteHelper.pushWidget('GroupSelectAvatar', { current: avatar });
    if (chosen !== undefined && chosen !== avatar) save({ avatar: chosen });
  };

  const editName = async () => {
    const args = { title: '请输入群组名称', text: name, canSave: checkChat };
    const groupName = await RouteHelper.pushWidget('TextEditWidget', args);
    if (groupName !== undefined) save({ groupName });
  };

  const editBrief = async () => {
    const args = { title: '请输入群组简介', text: brief, lines: 5, maxLength: 30 };
    const edited = await RouteHelper.pushWidget('TextEditWidget', { ...args, canSave: checkChat });
    if (edited !== undefined) save({ brief: edited });
  };

  const editRanges = async () => {
    const ranges = await RouteHelper.pushWidget('RedPacketMoneyRangeSet', { group });
    if (ranges && Object.values(ranges).some((amount) => amount !== null)) save(ranges);
  };

  const transfer = async () => {
    const newOwnerId = await RouteHelper.pushWidget('TransferGroupOwner', { group });
    if (newOwnerId !== undefined && newOwnerId !== ownerId) close();
  };

  const dismiss = () => {
    if (!send('dismissGroup', groupId)) return;
    const conversations = pageStack.getPages().filter((page) => page.name === 'ChatWindow');
    for (const { key } of conversations.slice(-1)) pageStack.close(key);
    close();
  };

  return (
    <Page title={name}>
      <LineSection>
        <LineActionBar
          onClicked={byAdmin(editAvatar)}
          text="群组头像"
          value={<ChatAvatar name={avatar} size={150} />}
        />
        <LineActionBar copyText={groupId} text="群ID" value={groupId} />
        <LineActionBar onClicked={byAdmin(editName)} text="群组名称" value={name} />
      </LineSection>
      <LineSection>
        {isOwner && (
          <LineActionBar
            onClicked={() => RouteHelper.pushWidget('SetGroupNotice', { group })}
            text="设置群公告"
            value={notice ? noticeNames[notice] : '无'}
          />
        )}
        <LineActionBar
          rightButton={
            <Switch
              disabled={!isAdmin}
              onChange={(isMuted) => save({ disabledMessage: isMuted })}
              value={disabledMessage}
            />
          }
          text="全员禁言"
        />
      </LineSection>
      <LineSection>
        {canInvite && (
          <LineActionBar
            onClicked={byAdmin(() => RouteHelper.pushWidget('InviteFriendToGroup', { group }))}
            text="邀请好友入群"
          />
        )}
        {isOwner && (
          <>
            <LineActionBar
              onClicked={() => RouteHelper.pushWidget('SetGroupAdmin', { group })}
              text="设置群管理员"
            />
            <LineActionBar onClicked={transfer} text="群主管理权转让" />
          </>
        )}
      </LineSection>
      {isOwner && (
        <>
          <LineSection>
            <LineActionBar onClicked={editRanges} text="红包发送金额设定" />
            <LineActionBar onClicked={editBrief} text="群组简介" />
          </LineSection>
          <Button
            look="final"
            onClick={() => Modal.confirm(`确定要解散群组${name}`, { okCallback: dismiss })}
          >
            解散群组
          </Button>
        </>
      )}
    </Page>
  );
};
