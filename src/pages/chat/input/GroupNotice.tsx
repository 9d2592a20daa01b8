import { useAppState } from '../../../store/useAppState';

interface Props {
  readonly groupId: string;
}

/** What the group's owner wants to be read above its messages. */
export const GroupNotice = ({ groupId }: Props) => {
  const notice = useAppState((state) => state.chatMyGroups[groupId]?.noticeJson);
  const texts = notice?.noticeType === 'text' ? notice.listNoticeTexts : undefined;
  return Array.isArray(texts) && texts.length > 0 ? <p>{texts.join(' ')}</p> : null;
};
