import { useState } from 'react';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { renewConversations } from '../../../services/chat/conversations';
import { useAppState } from '../../../store/useAppState';
import { useParties } from '../../../ui/chat/useParties';
import { RowList } from '../../../ui/list/RowList';
import { LoadingPage } from '../../../ui/page/LoadingPage';
import { NoRecordPage } from '../../../ui/page/NoRecordPage';
import { ConversationRow } from './ConversationRow';
import styles from './LastMessageRecordPage.module.css';
import { useConversations } from './useConversations';

const NoConversation = () => {
  const { friends, groups } = useParties();
  const isAlone = Object.keys(friends).length + Object.keys(groups).length === 0;
  return isAlone ? (
    <p className={styles.alone}>
      您还未添加好友，
      <button onClick={() => RouteHelper.pushWidget('ApplyFriend')} type="button">
        立即添加
      </button>
    </p>
  ) : (
    <NoRecordPage text="没有最近汀语记录" />
  );
};

/** The recent conversations. */
export const LastMessageRecordPage = () => {
  const conversations = useConversations();
  const isReceiving = useAppState((state) => state.chatOutlineMessageCount > 0);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    await renewConversations();
    setIsRefreshing(false);
  };

  if (!conversations || (isReceiving && conversations.length === 0)) return <LoadingPage />;
  return (
    <RowList
      isRefreshing={isRefreshing}
      onRefresh={refresh}
      placeholder={<NoConversation />}
      rows={conversations}
    >
      {(conversation) => (
        <ConversationRow
          conversation={conversation}
          key={`${conversation.relationType} ${conversation.relationId}`}
        />
      )}
    </RowList>
  );
};
