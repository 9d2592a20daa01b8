import type { Json, JsonMap } from '../json/parseJson';
import { asMap, asText, member, readList, UnexpectedJsonError } from '../json/read';
import { Money } from '../money/Money';

/** The limits of red packets and of transfers between friends. */
export interface RedPacketConfig {
  readonly minNormalMoney: Money;
  readonly maxNormalMoney: Money;
  readonly maxNormalQuantity: number;
  readonly minCattleQuantity: number;
  readonly maxCattleQuantity: number;
  readonly minCattleMoney: Money;
  readonly maxCattleMoney: Money;
  readonly minThunderMoney: Money;
  readonly maxThunderMoney: Money;
  /** What is paid, as a multiple, when the thunder number is hit. */
  readonly thunderSettlementBonus: number;
  /** The grades that may send money. */
  readonly userGrades: readonly string[];
}

/** Amounts come as decimal texts or as money objects. */
const readAmount = member((value) =>
  typeof value === 'string' ? Money.fromText(value) : Money.fromJson(value),
);

const readNumberText = member((value) => {
  const number = Number(value);
  if (typeof value === 'boolean' || !Number.isFinite(number))
    throw new UnexpectedJsonError('', 'a number');
  return number;
});

const readCount = member((value) => {
  const text = asText(value);
  if (!/^\d+$/.test(text)) throw new UnexpectedJsonError('', 'a whole number');
  return Number(text);
});

const readGrades = (map: JsonMap) => readList(map, 'userGrades')?.map(String) ?? [];

export const RedPacketConfig = {
  fromJson(json: Json): RedPacketConfig {
    const map = asMap(json);
    const amount = (key: string, initial: string) =>
      readAmount(map, key) ?? Money.fromText(initial);
    return {
      minNormalMoney: amount('minNormalMoney', '1'),
      maxNormalMoney: amount('maxNormalMoney', '200'),
      maxNormalQuantity: readCount(map, 'maxNormalQuantity') ?? 1,
      minCattleQuantity: readCount(map, 'minCattleQuantity') ?? 5,
      maxCattleQuantity: readCount(map, 'maxCattleQuantity') ?? 10,
      minCattleMoney: amount('minCattleMoney', '5'),
      maxCattleMoney: amount('maxCattleMoney', '200'),
      minThunderMoney: amount('minThunderMoney', '5'),
      maxThunderMoney: amount('maxThunderMoney', '200'),
      thunderSettlementBonus: readNumberText(map, 'thunderSettlementBonus') ?? 2,
      userGrades: readGrades(map),
    };
  },
};
