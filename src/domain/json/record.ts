import type { Json } from './parseJson';
import { asMap, type ReadMember } from './read';

type Members = Readonly<Record<string, ReadMember<unknown>>>;

type Optional<All extends Members> = {
  [Key in keyof All]: undefined extends ReturnType<All[Key]> ? Key : never;
}[keyof All];

/** What `record` makes of an object with these members. One whose read can give undefined may be left out. */
export type RecordOf<All extends Members> = {
  readonly [Key in keyof Omit<All, Optional<All>>]: ReturnType<All[Key]>;
} & { readonly [Key in keyof Pick<All, Optional<All>>]?: ReturnType<All[Key]> };

/**
 * The reader of a record by the reads of its members; the record's type follows from it. What a name can't say about a
 * member is written above it, and editors show it wherever the member is used.
 *
 *     export interface Prize extends ReturnType<typeof Prize.fromJson> {}
 *     export const Prize = {
 *       fromJson: record({
 *         id: readId, // text or number, kept to the last digit
 *         wonTime: needed(readInteger), // refused where it is missing
 *         count: orElse(readInteger, 1),
 *         remark: readText, // undefined where it is missing
 *         rate: readFigure, // text or number that is only shown
 *         money: readSum, // 0.00 where it is missing; `readMoney` tells that apart
 *         state: readEnum,
 *         winner: member(ChatUserInfo.fromJson),
 *         draws: orElse(readListOf(LotteryOpenResult.fromJson), []),
 *         lottery: from('lotteryInfo.shortName', readText),
 *       }),
 *     };
 *
 * An answer that is a list of them is read by `asListOf(Prize.fromJson)`, one page of a longer list by
 * `PageResult.of(Prize.fromJson)`.
 */
export const record =
  <All extends Members>(members: All) =>
  (json: Json): RecordOf<All> => {
    const map = asMap(json);
    const values: Record<string, unknown> = {};
    for (const key in members) values[key] = members[key]?.(map, key);
    return values as RecordOf<All>;
  };
