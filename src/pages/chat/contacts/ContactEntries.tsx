import { useAppState } from '../../../store/useAppState';
import { iconAddUser, iconTransfer } from '../../../ui/icons/account';
import { iconAddGroup } from '../../../ui/icons/chat';
import { LineSection } from '../../../ui/rows/LineSection';
import { MenuRows } from '../../../ui/rows/MenuRows';

const showCount = (count: number) => (count > 0 ? String(count) : undefined);

/** Buttons for adding friends and groups, with the number of pending applications, and for transfers to friends. */
export const ContactEntries = () => {
  const config = useAppState((state) => state.chatConfig);
  const waiting = useAppState((state) => state.needHandleApplyCount);
  return (
    <LineSection>
      <MenuRows
        rows={[
          {
            icon: iconAddUser,
            text: '添加好友',
            page: 'ApplyFriend',
            dot: showCount(waiting.needHandleFriendApplyCount),
            isShown: config?.allowUserAddFriend === true,
          },
          {
            icon: iconAddGroup,
            text: '加入群组',
            page: 'ApplyGroup',
            dot: showCount(waiting.needHandleGroupApplyCount),
            isShown: config?.allowUserCreateGroup || config?.allowUserApplyGroup || false,
          },
          { icon: iconTransfer, text: '好友转账', page: 'TransferMoneyToFriend' },
        ]}
      />
    </LineSection>
  );
};
