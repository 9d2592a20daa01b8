import { asText, orElse, readListOf, readText } from '../json/read';
import { record } from '../json/record';
import { LotteryData } from '../lottery/LotteryData';
import { LotteryInfo } from '../lottery/LotteryInfo';

export type NoticeKind = 'text' | 'lottery';

/** What the owner of a group wants its members to see above the messages. */
export interface ChatGroupNotice extends ReturnType<typeof ChatGroupNotice.fromJson> {}
export const ChatGroupNotice = {
  fromJson: record({
    /** "text" or "lottery": which of the two lists is shown. The other is kept for later. */
    noticeType: readText,
    /** Newest first. */
    listNoticeTexts: orElse(readListOf(asText), []),
    /** Their draws are shown. */
    listLotteries: orElse(readListOf(LotteryInfo.fromJson), []),
  }),

  /** What there is to see, if anything. */
  getShownKind: (notice: ChatGroupNotice | undefined): NoticeKind | undefined => {
    if (notice?.noticeType === 'text' && notice.listNoticeTexts.length > 0) return 'text';
    if (notice?.noticeType === 'lottery' && notice.listLotteries.length > 0) return 'lottery';
    return undefined;
  },

  /** The text in which the server keeps a notice; lotteries stand in the order of the built-in table. */
  toJsonText(noticeType: NoticeKind, texts: readonly string[], lotteryIds: readonly number[]) {
    const lotteries = LotteryData.listInfos
      .filter(({ id }) => lotteryIds.includes(id))
      .map(({ name, id, code }) => ({ shortName: name, id, code }));
    return JSON.stringify({
      noticeType,
      ...(texts.length > 0 && { listNoticeTexts: texts }),
      ...(lotteryIds.length > 0 && { listLotteries: lotteries }),
    });
  },
};
