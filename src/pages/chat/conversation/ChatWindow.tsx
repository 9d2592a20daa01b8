import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { useAppState } from '../../../store/useAppState';
import { openDialog } from '../../../ui/dialog/openDialog';
import { iconMore } from '../../../ui/icons/common';
import { Page } from '../../../ui/page/Page';
import { TitleIcon } from '../../../ui/page/TitleBar';
import { GroupInfoDrawer } from '../drawers/GroupInfoDrawer';
import { UserInfoDrawer } from '../drawers/UserInfoDrawer';
import { GroupNotice } from '../input/GroupNotice';
import { InputMessageWidget } from '../input/InputMessageWidget';
import styles from './ChatWindow.module.css';
import { MessageList } from './MessageList';
import { selectMuteText } from './selectMuteText';
import { selectTitle } from './selectTitle';
import { useCurrentChatWindow } from './useCurrentChatWindow';

/** The conversation with a friend or in a group. It goes on under other pages, so what was typed stays as it is. */
export const ChatWindow = ({ title, relationType, relationId }: PageArgs<'ChatWindow'>) => {
  const { close } = usePage<'ChatWindow'>();
  const conversation = { relationType, relationId };
  const name = useAppState((state) => selectTitle(state, conversation)) ?? title;
  const muteText = useAppState((state) => selectMuteText(state, conversation));
  useCurrentChatWindow(conversation);

  const openDrawer = () => {
    const Drawer = relationType === 'friend' ? UserInfoDrawer : GroupInfoDrawer;
    openDialog(<Drawer relationId={relationId} onLeave={close} />, {
      frame: 'drawer',
      label: name,
    });
  };

  return (
    <Page
      title={name}
      right={<TitleIcon icon={iconMore} label="详情" onClick={openDrawer} />}
      footer={<InputMessageWidget conversation={conversation} disableInputMessage={muteText} />}
    >
      <div className={styles.area}>
        {relationType === 'group' && <GroupNotice groupId={relationId} />}
        <MessageList conversation={conversation} />
      </div>
    </Page>
  );
};
