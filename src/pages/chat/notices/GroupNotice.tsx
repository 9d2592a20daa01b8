import { ChatGroupNotice } from '../../../domain/chat/ChatGroupNotice';
import { useAppState } from '../../../store/useAppState';
import { ShowLotteryNotice } from './ShowLotteryNotice';
import { ShowTextNotice } from './ShowTextNotice';

/** The notice that an admin has pinned above a group's messages. */
export const GroupNotice = ({ groupId }: { readonly groupId: string }) => {
  const notice = useAppState((state) => state.chatMyGroups[groupId]?.noticeJson);
  const kind = ChatGroupNotice.getShownKind(notice);
  if (!notice || !kind) return null;
  return kind === 'text' ? (
    <ShowTextNotice listNoticeTexts={notice.listNoticeTexts} />
  ) : (
    <ShowLotteryNotice listLotteries={notice.listLotteries} />
  );
};
