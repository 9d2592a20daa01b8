import { useState } from 'react';
import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { saveSounds } from '../../../services/chat/saveSounds';
import { ChatNoteEvent } from '../../../store/events/NoteEvents';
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
        saveSounds({ ...messageVideoSet, isOpen });
      }}
      // The next profile from the server overrides the change.
      value={change.profile === profile ? change.isOpen : messageVideoSet.isOpen}
    />
  );
};
