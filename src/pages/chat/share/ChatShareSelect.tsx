import { useState } from 'react';
import { useIsOpen, usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { sendCommand } from '../../../services/chat/sendCommand';
import { sendMessage } from '../../../services/chat/sendMessage';
import { useAppState } from '../../../store/useAppState';
import { checkChat } from '../../../ui/checkChat';
import { RowList } from '../../../ui/list/RowList';
import { NoRecordPage } from '../../../ui/page/NoRecordPage';
import { Page } from '../../../ui/page/Page';
import { SearchBox } from '../../../ui/pickers/SearchBox';
import { BottomButton } from '../shared/BottomButton';
import styles from './ChatShareSelect.module.css';
import { ShareTarget } from './ShareTarget';
import { useTargets } from './useTargets';

/** The answers replace the lists in the store. */
const refresh = () => {
  sendCommand('getMyFriends');
  sendCommand('getMyGroups');
};

/** Sends one message unchanged to any number of friends and groups. */
export const ChatShareSelect = (message: PageArgs<'ChatShareSelect'>) => {
  const { close } = usePage<'ChatShareSelect'>();
  const isOpen = useIsOpen();
  const hasProfile = useAppState((state) => state.chatUserInfo !== undefined);
  const [searchText, setSearchText] = useState('');
  const [keys, setKeys] = useState<readonly string[]>([]);
  const targets = useTargets(searchText);
  // Skips friends and groups that have gone meanwhile.
  const chosen = keys.flatMap((key) => targets.filter((target) => target.key === key));
  const hasAll = targets.length > 0 && chosen.length === targets.length;

  const toggle = (key: string) =>
    setKeys(keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key]);

  const search = (text: string) => {
    setSearchText(text);
    setKeys([]);
  };

  const send = () => {
    // A double tap would send everything twice.
    if (!isOpen() || !checkChat()) return;
    for (const target of chosen) sendMessage(target, message.messageContent, message.messageType);
    close(chosen.length);
  };

  return (
    <Page
      footer={
        <BottomButton disabled={chosen.length === 0 || !hasProfile} onClick={send}>
          {chosen.length > 0 ? `发送(${chosen.length})` : '发送'}
        </BottomButton>
      }
      left={
        <button onClick={() => close(undefined)} type="button">
          取消
        </button>
      }
      right={
        <button onClick={() => setKeys(hasAll ? [] : targets.map(({ key }) => key))} type="button">
          {hasAll ? '取消全选' : '全选'}
        </button>
      }
      title={message.title}
    >
      <div className={styles.body}>
        <SearchBox callSearch={search} hint="搜索好友群" isLive />
        <RowList
          onRefresh={refresh}
          placeholder={searchText && <NoRecordPage text="没有找到相关的记录" />}
          rows={targets}
        >
          {(target) => (
            <ShareTarget
              isChosen={keys.includes(target.key)}
              key={target.key}
              onToggle={() => toggle(target.key)}
              target={target}
            />
          )}
        </RowList>
      </div>
    </Page>
  );
};
