import type { MessageVideoSet } from '../../domain/chat/MessageVideoSet';
import { sendCommand } from './sendCommand';

/** Saves with the member's profile which messages make a sound. The server answers with the changed profile. */
export const saveSounds = ({ isOpen, disableFriends, openGroups }: MessageVideoSet) =>
  sendCommand('saveChatUserInfo', {
    messageVideoSet: JSON.stringify({ isOpen, disableFriends, openGroups }),
  });
