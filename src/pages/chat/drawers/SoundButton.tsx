import { saveSounds } from '../../../services/chat/saveSounds';
import { RefreshChatUserInfoAction } from '../../../store/slices/chatUserInfo';
import { store } from '../../../store/store';
import { useAppState } from '../../../store/useAppState';
import { checkChat } from '../../../ui/checkChat';
import { Icon } from '../../../ui/Icon';
import { iconSpeaker, iconSpeakerOff } from '../../../ui/icons/common';

interface Props {
  /** Friends make a sound unless they are listed, groups only if they are. */
  readonly list: 'disableFriends' | 'openGroups';
  /** The friend's or the group's id. */
  readonly id: string;
}

const toggle = ({ list, id }: Props) => {
  const { chatUserInfo } = store.getState();
  if (!chatUserInfo || !checkChat()) return;
  const ids = chatUserInfo.messageVideoSet[list];
  const messageVideoSet = {
    ...chatUserInfo.messageVideoSet,
    [list]: ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id],
  };
  store.dispatch(RefreshChatUserInfoAction({ ...chatUserInfo, messageVideoSet }));
  saveSounds(messageVideoSet);
};

/** Switches the sound of a conversation's new messages. Hidden while all sounds are off. */
export const SoundButton = (props: Props) => {
  const { list, id } = props;
  const sounds = useAppState((state) => state.chatUserInfo?.messageVideoSet);
  if (!sounds?.isOpen) return null;
  const isOn = sounds[list].includes(id) === (list === 'openGroups');
  return (
    <button aria-label="消息声音" aria-pressed={isOn} onClick={() => toggle(props)} type="button">
      <Icon path={isOn ? iconSpeaker : iconSpeakerOff} />
    </button>
  );
};
