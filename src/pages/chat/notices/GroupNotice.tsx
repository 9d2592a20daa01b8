import { ChatGroupNotice } from '../../../domain/chat/ChatGroupNotice';
import { useAppState } from '../../../store/useAppState';
import { ShowLotteryNotice } from './ShowLotteryNotice';
import { ShowTextNotice } from './ShowTextNotice';

/** What the owner of a group wants to be seen above its messages. */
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
