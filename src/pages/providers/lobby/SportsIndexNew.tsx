import { gameKinds, nameGames } from '../../../domain/providers/gameKinds';
import { iconFootball, iconTrophy } from '../../../ui/icons/main';
import { Tabs } from '../../../ui/list/Tabs';
import { ThirdGameUtils } from '../shared/ThirdGameUtils';
import { GameBanner } from './GameBanner';

const lobbies = {
  ibo: { icon: iconFootball, open: ThirdGameUtils.forwardIBOSport },
  sbo: { icon: iconTrophy, open: ThirdGameUtils.forwardSBOSport },
};

/** Bets on matches, each provider in a lobby of its own. */
export const SportsIndexNew = () => (
  <Tabs
    canSwipe={false}
    look="second"
    tabs={gameKinds.sports.providers.map((provider) => {
      const label = nameGames(provider, 'sports');
      const { icon, open } = lobbies[provider];
      return {
        value: provider,
        label,
        content: <GameBanner icons={[icon]} name={label} onPress={open} />,
      };
    })}
  />
);
