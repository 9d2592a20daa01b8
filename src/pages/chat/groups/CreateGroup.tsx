import { useState } from 'react';
import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { usePage } from '../../../navigation/PageContext';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { useAppState } from '../../../store/useAppState';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { showToast } from '../../../ui/dialog/showToast';
import { RowList } from '../../../ui/list/RowList';
import { Page } from '../../../ui/page/Page';
import { LineTitleBar } from '../../../ui/rows/LineTitleBar';
import { useSendCommand } from '../../../ui/useSendCommand';
import { BottomButton } from '../shared/BottomButton';
import { TickRow } from '../shared/TickRow';
import styles from './CreateGroup.module.css';
import { toggle } from './toggle';

const briefLength = 30;

const pickAvatar = () => `group/text/${Math.floor(24 * Math.random()) + 1}.png`;

/** Creates a group with some friends. */
export const CreateGroup = () => {
  const { close } = usePage<'CreateGroup'>();
  const send = useSendCommand();
  const friends = useAppState((state) => state.chatMyFriends);
  const [groupName, setGroupName] = useState('');
  const [brief, setBrief] = useState('');
  const [avatar, setAvatar] = useState(pickAvatar);
  const [userIds, setUserIds] = useState<readonly string[]>([]);

  const chooseAvatar = async () => {
    const chosen = await RouteHelper.pushWidget('GroupSelectAvatar', { current: avatar });
    if (chosen !== undefined) setAvatar(chosen);
  };

  const showLimit = () => showToast('群组简介不能大于30字符');

  const create = () => {
    // Some keyboards ignore a field's maximum length.
    if (brief.length > briefLength) showLimit();
    else if (send('createGroup', { avatar, groupName, brief, userIds })) close();
  };

  return (
    <Page
      footer={
        <BottomButton disabled={!groupName || !brief || userIds.length === 0} onClick={create}>
          立即创建
        </BottomButton>
      }
    >
      <div className={styles.area}>
        <RowList
          header={
            <>
              <div className={styles.fields}>
                <label className={styles.name}>
                  群组名称
                  <input
                    autoComplete="off"
                    enterKeyHint="done"
                    onChange={({ target }) => setGroupName(target.value)}
                    placeholder="请输入群组名称"
                    value={groupName}
                  />
                </label>
                <button
                  aria-label="群组头像"
                  className={styles.avatar}
                  onClick={chooseAvatar}
                  type="button"
                >
                  <ChatAvatar name={avatar} size={200} />
                </button>
                <label className={styles.brief}>
                  群组简介
                  <textarea
                    maxLength={briefLength}
                    onChange={({ target }) => setBrief(target.value)}
                    onClick={() => brief.length >= briefLength && showLimit()}
                    placeholder="请输入群组简介"
                    rows={2}
                    value={brief}
                  />
                  <span aria-hidden="true" className={styles.count}>
                    {brief.length}/{briefLength}
                  </span>
                </label>
              </div>
              <LineTitleBar title="请选择群成员" />
            </>
          }
          rows={Object.values(friends)}
        >
          {(friend) => (
            <TickRow
              avatar={friend.avatar}
              isChosen={userIds.includes(friend.id)}
              key={friend.id}
              label={ChatUserInfo.getDtailName(friend) ?? ''}
              onToggle={() => setUserIds(toggle(userIds, friend.id))}
            />
          )}
        </RowList>
      </div>
    </Page>
  );
};
