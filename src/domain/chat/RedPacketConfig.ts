import { asText, member, orElse, readListOf, UnexpectedJsonError } from '../json/read';
import { record } from '../json/record';
import { Money } from '../money/Money';

/** Amounts arrive as decimal texts or as money objects. */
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

const amountOr = (initial: string) => orElse(readAmount, Money.fromText(initial));

/** The limits of red packets and of transfers between friends. */
export interface RedPacketConfig extends ReturnType<typeof RedPacketConfig.fromJson> {}
export const RedPacketConfig = {
  fromJson: record({
    minNormalMoney: amountOr('1'),
    maxNormalMoney: amountOr('200'),
    maxNormalQuantity: orElse(readCount, 1),
    minCattleQuantity: orElse(readCount, 5),
    maxCattleQuantity: orElse(readCount, 10),
    minCattleMoney: amountOr('5'),
    maxCattleMoney: amountOr('200'),
    minThunderMoney: amountOr('5'),
    maxThunderMoney: amountOr('200'),
    /** How many times its share a member pays for hitting the thunder number. */
    thunderSettlementBonus: orElse(readNumberText, 2),
    /** The VIP grades that may send money. */
    userGrades: orElse(readListOf(String), []),
  }),
};
