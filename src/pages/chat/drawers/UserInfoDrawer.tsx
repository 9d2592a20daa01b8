import { useState } from 'react';
import { deleteConversation } from '../../../services/chat/conversations';
import { useAppState } from '../../../store/useAppState';
import { Button } from '../../../ui/Button';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { DrawerFrame } from '../../../ui/dialog/DrawerFrame';
import { Modal } from '../../../ui/dialog/Modal';
import { InfoRows } from '../../../ui/rows/InfoRows';
import { useSendCommand } from '../../../ui/useSendCommand';
import { VipIcon } from '../../../ui/VipIcon';
import styles from './Drawers.module.css';
import { SoundButton } from './SoundButton';

interface Props {
  /** The friend's chat id. */
  readonly relationId: string;
  /** Closes the conversation together with the drawer. */
  readonly onLeave: () => void;
}

/** A friend's profile. The user can edit the remark name or end the friendship. */
export const UserInfoDrawer = ({ relationId, onLeave }: Props) => {
  const close = useCloseDialog();
  const sendCommand = useSendCommand();
  const friend = useAppState((state) => state.chatMyFriends[relationId]);
  const [remark, setRemark] = useState(friend?.remarkName ?? '');
  if (!friend) return <p className={styles.gone}>好友不存在</p>;
  const { chatAccount, nickName = '', avatar, vipLevelNum } = friend;

  const saveRemark = () => {
    const change = { friendId: relationId, relationRemark: remark };
    if (sendCommand('saveFriendRemark', change)) close();
  };

  const deleteFriend = () => {
    if (!sendCommand('deleteFriend', relationId)) return;
    deleteConversation({ relationType: 'friend', relationId });
    onLeave();
  };

  const head = (
    <div className={styles.friend}>
      <ChatAvatar name={avatar} size={240} />
      <VipIcon level={vipLevelNum} />
      <SoundButton id={relationId} list="disableFriends" />
    </div>
  );

  return (
    <DrawerFrame head={head}>
      <InfoRows
        rows={[
          { label: '汀语账号：', content: chatAccount, copyText: chatAccount },
          { label: '昵称：', content: nickName, copyText: nickName },
          { label: 'VIP等级：', content: `VIP${vipLevelNum}` },
          {
            label: '备注：',
            content: (
              <form
                className={styles.remark}
                onSubmit={(event) => {
                  event.preventDefault();
                  saveRemark();
                }}
              >
                <input
                  aria-label="备注"
                  enterKeyHint="done"
                  onChange={({ target }) => setRemark(target.value)}
                  placeholder="请输入备注"
                  value={remark}
                />
                <button type="submit">保存</button>
              </form>
            ),
          },
        ]}
      />
      <Button
        look="final"
        onClick={() =>
          Modal.confirm(`您确定要删除好友${nickName}吗？`, { okCallback: deleteFriend })
        }
      >
        删除好友
      </Button>
    </DrawerFrame>
  );
};
