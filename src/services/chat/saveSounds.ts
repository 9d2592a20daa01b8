import { eventBus } from '../../store/eventBus';
import { ChatMessageVideoChangeEvent } from '../../store/events/ChatEvents';
import { sendCommand } from './sendCommand';

/* Imported by every page that changes which messages make a sound. */
eventBus.listen(ChatMessageVideoChangeEvent, ({ messageVideoSet }) => {
  const { isOpen, disableFriends, openGroups } = messageVideoSet;
  sendCommand('saveChatUserInfo', {
    messageVideoSet: JSON.stringify({ isOpen, disableFriends, openGroups }),
  });
});
