/*
 * Lists sports bets by provider and then by whether they are settled. Both choices end in a
 * DatedBets list, whose request gets isSettled added before it goes to the chosen provider's
 * findBets. The two providers send different records, so each has its own function that turns a
 * bet into row texts and adds the outcome to the shared description.
 */
import type { IboBet } from '../../../domain/games/IboBet';
import type { SboBet } from '../../../domain/games/SboBet';
import { providerCalls } from '../../../services/providers/providerCalls';
import { FilterTabs } from '../../../ui/list/FilterTabs';
import { ProviderTabs } from '../../../ui/list/ProviderTabs';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import type { TonedText } from '../../../ui/rows/Toned';
import { describeIboBet } from '../shared/describeIboBet';
import { describeSboBet } from '../shared/describeSboBet';
import { DatedBets } from './DatedBets';

/**
 * Result codes of IBO bets. A code that isn't listed here is shown as it came.
 */
const results: Readonly<Record<string, string>> = {
  0: '未有结果',
  P: '合',
  A: '还原',
  D: '取消',
  W: '贏',
  L: '输',
};
/** The results that return the stake. */
const returned = ['P', 'A', 'D'];

/**
 * The order of the checks matters. "0" comes first, since an open bet's wingoldD is what it could
 * win and mustn't be written as a win.
 */
const describeResult = ({ result, gold, wingoldD }: IboBet): TonedText | undefined => {
  const tone = wingoldD.cent > 0 ? 'won' : 'out';
  if (result === '0') return { text: `可贏金额：${wingoldD.amount}元`, tone };
  if (wingoldD.cent > 0) return { text: `赢：${wingoldD.amount}元`, tone };
  // A returned stake has no amount to show, so the label from the table stands alone. With "L" and
  // a gold amount of "50.00" the text is "输：-50.00元".
  return returned.includes(result) ? undefined : { text: `输：-${gold.amount}元`, tone };
};

const describeMatch = (bet: IboBet): RecordTexts => ({
  ...describeIboBet(bet),
  notes: [[`${bet.wtype} ${results[bet.result] ?? bet.result}`, describeResult(bet)]],
});

/**
 * SBO bets have no result code here, so the outcome comes from the sign of netAmount alone.
 */
const describeRound = (bet: SboBet): RecordTexts => {
  // The word carries the sign, hence the absolute value: -12.5 becomes "输12.5元".
  const { netAmount } = bet;
  const outcome: TonedText =
    netAmount > 0
      ? { text: `赢${netAmount}元`, tone: 'won' }
      : { text: `输${Math.abs(netAmount)}元`, tone: 'out' };
  return { ...describeSboBet(bet), notes: [['', outcome]] };
};

/** The member's sports bets, open and settled. */
export const SportsOrderPageIndex = () => (
  <ProviderTabs kind="sports">
    {(provider) => (
      <FilterTabs labels={{ open: '未结算', settled: '已结算' }} look="second">
        {(state) => {
          const isSettled = state === 'settled';
          // Any provider other than "ibo" is handled as SBO, so a third one would need its own
          // branch.
          return provider === 'ibo' ? (
            <DatedBets
              describe={describeMatch}
              fetch={(request) => providerCalls.ibo.findBets({ ...request, isSettled })}
            />
          ) : (
            <DatedBets
              describe={describeRound}
              fetch={(request) => providerCalls.sbo.findBets({ ...request, isSettled })}
            />
          );
        }}
      </FilterTabs>
    )}
  </ProviderTabs>
);
