/*
 * Shows a tab per provider, each with a list whose fetch and row writer are both looked up by the
 * provider's name. `kind` selects the tabs and is passed on with each request.
 */
import type { GameBet } from '../../../domain/games/GameBet';
import { providerCalls } from '../../../services/providers/providerCalls';
import { ProviderTabs } from '../../../ui/list/ProviderTabs';
import { RecordList } from '../../../ui/list/RecordList';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { describeGameBet } from '../shared/describeGameBet';
import { writeOutcome } from '../shared/writeOutcome';

/**
 * For HSR the net amount is written as a payout, so 25 reads 派彩25元 in the won tone, without
 * `writeOutcome`.
 */
const describeBet = (bet: GameBet): RecordTexts => {
  const { netAmount, dataType } = bet;
  const outcome =
    dataType === 'HSR'
      ? ({ text: `派彩${netAmount.amount}元`, tone: 'won' } as const)
      : writeOutcome(netAmount);
  // `notes` comes after the spread, so it replaces any notes from `describeGameBet`.
  return { ...describeGameBet(bet), notes: [['', outcome]] };
};

/** These providers report neither table nor outcome. */
const describePlainBet = (bet: GameBet): RecordTexts => ({ ...describeGameBet(bet), detail: '' });

/**
 * A provider that the tabs can show needs an entry here and in `providerCalls`.
 */
const descriptions = {
  ag: describeBet,
  bb: describeBet,
  pg: describePlainBet,
  jdb: describePlainBet,
};

/** The member's bets on electronic or live games, by provider. */
export const ProviderBets = ({ kind }: { readonly kind: 'electronic' | 'video' }) => (
  <ProviderTabs kind={kind}>
    {(provider) => (
      <RecordList
        fetch={(currentPage) => providerCalls[provider].findBets({ currentPage }, kind)}
        getKey={JSON.stringify}
        describe={descriptions[provider]}
        look="loud"
      />
    )}
  </ProviderTabs>
);
