import { providerCalls } from '../../services/providers/providerCalls';
import { ProviderTabs } from '../../ui/list/ProviderTabs';
import { GameTotals } from './GameTotals';

interface Props {
  readonly kind: 'electronic' | 'video' | 'sports';
}

/** The member's totals with outside games of one kind, by provider. */
export const ProviderReports = ({ kind }: Props) => (
  <ProviderTabs kind={kind}>
    {(provider) => (
      <GameTotals
        ask={(days) =>
          providerCalls[provider].findReport(days, kind === 'sports' ? undefined : kind)
        }
        hasTips={kind === 'video'}
      />
    )}
  </ProviderTabs>
);
