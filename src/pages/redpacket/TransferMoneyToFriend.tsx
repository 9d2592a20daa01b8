/*
 * Lets the member pick a friend from a searchable list and pay in a panel that appears below it.
 * The search text narrows the list from useContacts, and the chosen id is looked up in that
 * narrowed list, so search and choice together decide whether the panel is there. The grade gate
 * covers the whole content, while the code gate covers just the panel and so comes into play after
 * a friend is chosen. Sending closes the page and leaves a toast.
 */
import { useState } from 'react';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { usePage } from '../../navigation/PageContext';
import { RouteHelper } from '../../navigation/RouteHelper';
import { sendCommand } from '../../services/chat/sendCommand';
import { useAppState } from '../../store/useAppState';
import { useContacts } from '../../ui/chat/useContacts';
import { copyText } from '../../ui/copyText';
import { showToast } from '../../ui/dialog/showToast';
import { Icon } from '../../ui/Icon';
import { iconCheck } from '../../ui/icons/common';
import { RowList } from '../../ui/list/RowList';
import { NoRecordPage } from '../../ui/page/NoRecordPage';
import { Page } from '../../ui/page/Page';
import { SearchBox } from '../../ui/pickers/SearchBox';
import { PartyRow } from '../../ui/rows/PartyRow';
import { VipIcon } from '../../ui/VipIcon';
import { FriendTransferForm } from './forms/FriendTransferForm';
import { GoogleCodeGate } from './forms/GoogleCodeGate';
import { GradeGate } from './forms/GradeGate';
import { transferRefusal } from './forms/transferRefusal';
import styles from './TransferMoneyToFriend.module.css';

/** Opens the search for new friends. */
const addFriend = () => RouteHelper.pushWidget('ApplyFriend', {}, { replaceCurrent: true });

/**
 * The list owns the choice. A row only shows whether it is chosen and reports a tap.
 */
interface FriendChoiceProps {
  readonly friend: ChatUserInfo;
  readonly isFirst: boolean;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

/**
 * The wrapper carries the highlight and the check mark sits at the row's end, so both follow
 * isChosen.
 */
const FriendChoice = ({ friend, isFirst, isChosen, onChoose }: FriendChoiceProps) => (
  <div className={isChosen ? styles.chosen : undefined}>
    <PartyRow
      avatar={friend.avatar}
      end={isChosen && <Icon path={iconCheck} size={60} />}
      isFirst={isFirst}
      name={
        <>
          <VipIcon level={friend.vipLevelNum} />
          {ChatUserInfo.getDtailName(friend)}
        </>
      }
      note={`(汀语账号:${friend.chatAccount})`}
      onOpen={onChoose}
    />
  </div>
);

/** Sends money to one of the member's friends. */
export const TransferMoneyToFriend = () => {
  const page = usePage<'TransferMoneyToFriend'>();
  // May be absent. Until it is there, the buttons for adding friends do nothing and the line with
  // the member's own account is left out.
  const own = useAppState((state) => state.chatUserInfo);
  // Counts the friends in the store, not those found. This tells a member without friends, who is
  // invited to add some, from a search without a match, which shows the "no record" text.
  const hasFriends = useAppState(({ chatMyFriends }) => Object.keys(chatMyFriends).length > 0);
  const [searchText, setSearchText] = useState('');
  // The same narrowed list feeds the rows, the test for an empty search and the lookup of the
  // chosen friend.
  const { friends } = useContacts(searchText);
  // An empty string stands for no choice, and tapping the chosen friend again goes back to it. The
  // id outlives a search that hides the friend, so the panel returns once the friend is listed
  // again.
  const [chosenId, setChosenId] = useState('');
  // A friend whom the search hides can't be paid.
  const chosen = friends.find(({ id }) => id === chosenId);
  // Held outside the panel, which is unmounted when no friend is chosen. The amount therefore
  // survives a search or a change of friend and applies to whoever is chosen next.
  const [amount, setAmount] = useState('');
  // Runs after the form reports the transfer as sent.
  const finish = () => {
    page.close();
    // The page below doesn't show the transfer, unlike the friend's conversation.
    showToast('转账成功');
  };
  // The way back is a "取消" button on the left, and adding a friend replaces this page instead of
  // opening above it.
  return (
    <Page
      left={
        <button onClick={() => page.close()} type="button">
          取消
        </button>
      }
      right={
        <button onClick={() => own && addFriend()} type="button">
          添加好友
        </button>
      }
    >
      <GradeGate text={transferRefusal}>
        <div className={styles.area}>
          <RowList
            header={
              <>
                <SearchBox callSearch={setSearchText} hint="搜索好友" isLive />
                <p className={styles.title}>
                  请选择转账好友
                  {own && (
                    <>
                      <span>(您的汀语账号:{own.chatAccount})</span>
                      <button onClick={() => copyText(own.chatAccount)} type="button">
                        复制
                      </button>
                    </>
                  )}
                </p>
                {!hasFriends && (
                  <p className={styles.title}>
                    您还未添加好友,
                    <button onClick={() => own && addFriend()} type="button">
                      立即添加
                    </button>
                  </p>
                )}
                {searchText && friends.length === 0 && hasFriends && (
                  <NoRecordPage text="没有找到相关的记录" />
                )}
              </>
            }
            onRefresh={() => sendCommand('getMyFriends')}
            rows={friends}
          >
            {(friend) => (
              <FriendChoice
                friend={friend}
                isChosen={friend.id === chosenId}
                isFirst={friend === friends[0]}
                key={friend.id}
                onChoose={() => setChosenId(friend.id === chosenId ? '' : friend.id)}
              />
            )}
          </RowList>
          {chosen && (
            <div className={styles.panel}>
              <GoogleCodeGate purpose="进行好友转账">
                <FriendTransferForm
                  amount={amount}
                  onChange={setAmount}
                  onSent={finish}
                  toChatId={chosen.id}
                />
              </GoogleCodeGate>
            </div>
          )}
        </div>
      </GradeGate>
    </Page>
  );
};
