/*
 * Shows a banner for each live provider, with a grid of its tables below. `ProviderTabs` names the
 * provider, and `Tables` looks up its entry in `lobbies`, where the banner's action, the starter
 * of a table and the tables themselves stand together. Both entries have the same shape, so
 * `Tables` needs no case for a provider.
 */
import { nameGames } from '../../../domain/providers/gameKinds';
import { iconCards, iconTrophy, iconVideo } from '../../../ui/icons/main';
import { ProviderTabs } from '../../../ui/list/ProviderTabs';
import { ThirdGameUtils } from '../shared/ThirdGameUtils';
import { GameBanner } from './GameBanner';
import { GameGrid, GameTile } from './GameGrid';

/**
 * Tables differ only in `gametype`; the `gamecode` is the same for all of them.
 */
const launchTable = (gametype: string) =>
  ThirdGameUtils.forwardGameBBliveGame({ uriMethod: 'GameUrlBy3', gametype, gamecode: '1' });

const lobbies = {
  ag: {
    // The same call as for the first table below, so the banner and that tile start the same game.
    open: () => ThirdGameUtils.forwardGameAgGame('21'),
    launch: ThirdGameUtils.forwardGameAgGame,
    tables: [
      { type: '21', name: '百家乐真人厅' },
      { type: '33', name: '21点' },
      { type: '36', name: '炸金花' },
      { type: '23', name: '龙虎' },
      { type: '27', name: '骰宝' },
      { type: '32', name: '牛牛' },
    ],
  },
  bb: {
    // Unlike the tables, the banner asks for `LobbyUrl`, which takes a site instead of a game
    // type.
    open: () => ThirdGameUtils.forwardGameBBliveGame({ uriMethod: 'LobbyUrl', activeSite: 'live' }),
    launch: launchTable,
    tables: [
      { type: '3001', name: '百家乐旗舰厅' },
      { type: '3007', name: '轮盘' },
      { type: '3029', name: '炸金花' },
      { type: '3008', name: '骰宝' },
      { type: '3026', name: '龙虎斗' },
      { type: '3031', name: '牛牛' },
    ],
  },
};

const pictures = [iconVideo, iconCards, iconTrophy];

const Tables = ({ provider }: { readonly provider: keyof typeof lobbies }) => {
  const { open, launch, tables } = lobbies[provider];
  return (
    <>
      <GameBanner icons={pictures} name={nameGames(provider, 'video')} onPress={open} />
      <GameGrid isWide>
        {tables.map(({ type, name }) => (
          <GameTile key={type} name={name} onPress={() => launch(type)} />
        ))}
      </GameGrid>
    </>
  );
};

/** Shows the live tables by provider. */
export const VideoIndex = () => (
  <ProviderTabs canSwipe={false} kind="video" look="second">
    {(provider) => <Tables provider={provider} />}
  </ProviderTabs>
);
