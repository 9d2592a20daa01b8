import type { Json } from './parseJson';
import { asMap, type ReadMember } from './read';

type Members = Readonly<Record<string, ReadMember<unknown>>>;

type Optional<All extends Members> = {
  [Key in keyof All]: undefined extends ReturnType<All[Key]> ? Key : never;
}[keyof All];

/** The record that `record` builds from these readers. Members whose reader can return undefined are optional. */
export type RecordOf<All extends Members> = {
  readonly [Key in keyof Omit<All, Optional<All>>]: ReturnType<All[Key]>;
} & { readonly [Key in keyof Pick<All, Optional<All>>]?: ReturnType<All[Key]> };

/**
 * Builds a parser from one reader per member. The record's type is inferred. Comments above a member explain what its
 * name can't, and editors show them wherever the member is used.
 *
 *     export interface Prize extends ReturnType<typeof Prize.fromJson> {}
 *     export const Prize = {
 *       fromJson: record({
 *         id: readId, // text or number, never rounded
 *         wonTime: needed(readInteger), // the answer is rejected without it
 *         count: orElse(readInteger, 1),
 *         remark: readText, // undefined if missing
 *         rate: readFigure, // text or number for display only
 *         money: readAmount, // a text for display only, empty if missing; `readMoney` reads a `Money`
 *         state: readEnum,
 *         winner: member(ChatUserInfo.fromJson),
 *         draws: orElse(readListOf(LotteryOpenResult.fromJson), []),
 *         lottery: from('lotteryInfo.shortName', readText),
 *       }),
 *     };
 *
 * `asListOf(Prize.fromJson)` parses a list of them, `PageResult.of(Prize.fromJson)` one page of a longer list.
 */
export const record =
  <All extends Members>(members: All) =>
  (json: Json): RecordOf<All> => {
    const map = asMap(json);
    const values: Record<string, unknown> = {};
    for (const key in members) values[key] = members[key]?.(map, key);
    return values as RecordOf<All>;
  };
