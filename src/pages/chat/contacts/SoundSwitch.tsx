import { useState } from 'react';
import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { ChatNoteEvent } from '../../../store/events/NoteEvents';
import '../../../services/chat/saveSounds';
import { eventBus } from '../../../store/eventBus';
import { ChatMessageVideoChangeEvent } from '../../../store/events/ChatEvents';
import { useEvent } from '../../../store/useEvent';
import { checkChat } from '../../../ui/checkChat';
import { Switch } from '../../../ui/form/Switch';

/** Switches the sounds of all messages. It moves at once, and back if the server refuses. */
export const SoundSwitch = ({ profile }: { readonly profile: ChatUserInfo }) => {
  const { messageVideoSet } = profile;
  const [change, setChange] = useState({ profile, isOpen: messageVideoSet.isOpen });
  useEvent(ChatNoteEvent, ({ isError }) => {
    if (isError) setChange({ profile, isOpen: messageVideoSet.isOpen });
  });

  return (
    <Switch
      onChange={(isOpen) => {
        if (!checkChat()) return;
        setChange({ profile, isOpen });
        eventBus.post(new ChatMessageVideoChangeEvent({ ...messageVideoSet, isOpen }));
      }}
      // The next profile from the server overrides the change.
      value={change.profile === profile ? change.isOpen : messageVideoSet.isOpen}
    />
  );
};
