import type { Json } from '../json/parseJson';
import { asText, orElse, type ReadMember, readListOf, readText } from '../json/read';
import { record } from '../json/record';
import { LotteryData } from '../lottery/LotteryData';
import { LotteryInfo } from '../lottery/LotteryInfo';
import { shorten } from '../text/shorten';

export type NoticeKind = 'text' | 'lottery';

/** Reads the beginning of a list. The client adds at most three entries, but a hostile owner could send thousands. */
const readFew =
  <T>(read: (row: Json) => T): ReadMember<readonly T[] | undefined> =>
  (map, key) =>
    readListOf(read)(map, key)?.slice(0, 10);

/** The notice that a group's owner pins above the messages. */
export interface ChatGroupNotice extends ReturnType<typeof ChatGroupNotice.fromJson> {}
export const ChatGroupNotice = {
  fromJson: record({
    /** "text" or "lottery": the list that is shown. The other one is kept. */
    noticeType: readText,
    /** Newest first. */
    listNoticeTexts: orElse(
      readFew((text) => shorten(asText(text), 500)),
      [],
    ),
    /** The lotteries whose draws are shown. */
    listLotteries: orElse(readFew(LotteryInfo.fromJson), []),
  }),

  /** Returns the kind of notice to show, or undefined if its list is empty. */
  getShownKind: (notice: ChatGroupNotice | undefined): NoticeKind | undefined => {
    if (notice?.noticeType === 'text' && notice.listNoticeTexts.length > 0) return 'text';
    if (notice?.noticeType === 'lottery' && notice.listLotteries.length > 0) return 'lottery';
    return undefined;
  },

  /** Writes the notice as the JSON text that the server stores. Lotteries are sorted as in the built-in table. */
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
