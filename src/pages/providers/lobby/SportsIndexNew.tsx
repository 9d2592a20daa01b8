/*
 * Shows a banner under the tab of each sports provider, and a tap on it calls that provider's
 * launcher directly. `lobbies` needs an entry for each provider that `ProviderTabs` passes for
 * this kind.
 */
import { nameGames } from '../../../domain/providers/gameKinds';
import { iconFootball, iconTrophy } from '../../../ui/icons/main';
import { ProviderTabs } from '../../../ui/list/ProviderTabs';
import { ThirdGameUtils } from '../shared/ThirdGameUtils';
import { GameBanner } from './GameBanner';

const lobbies = {
  ibo: { icons: [iconFootball], onPress: ThirdGameUtils.forwardIBOSport },
  sbo: { icons: [iconTrophy], onPress: ThirdGameUtils.forwardSBOSport },
};

/** Links to the lobbies of the sports providers. */
export const SportsIndexNew = () => (
  <ProviderTabs canSwipe={false} kind="sports" look="second">
    {(provider) => <GameBanner name={nameGames(provider, 'sports')} {...lobbies[provider]} />}
  </ProviderTabs>
);
