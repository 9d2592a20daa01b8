import { beforeEach, expect, it } from 'vitest';
import { calls, control, open, page } from './browser';
import { agree, openTab, press, tap } from './hands';

beforeEach(async () => {
  await open('/', { width: 360, height: 640, member: 'linxia' });
});

const choose = (name: string) => tap(page.getByRole('tab', { name, exact: true }));

/** What the client has asked a provider to launch. */
const listLaunches = () =>
  calls
    .filter(({ method = '' }) => /forwardGame|getGameUrl|launch|lobbyhtml/.test(method))
    .map(({ method, gameType, uriMethod, activeSite, gametype, gamecode, gameId }) =>
      [method, gameType, uriMethod, activeSite, gametype, gamecode, gameId]
        .filter((text) => text !== undefined)
        .join(' '),
    );

it('opens each game of the hall at its provider', async () => {
  await openTab('游戏大厅');
  const road = [
    ['电子', 'PG电子', '麻将胡了', 'pgsoft.game.launchhtml 65'],
    ['电子', 'PG电子', '查看更多', 'pgsoft.game.lobbyhtml'],
    ['电子', '捕鱼机', '捕鱼大师', 'bblive.getGameUrl GameUrlBy38 38001'],
    ['电子', 'AG电子', '金拉霸', 'ag.forwardGame SC03'],
    ['视讯直播', 'AG视讯', 'AG视讯', 'ag.forwardGame 21'],
    ['视讯直播', 'BB视讯', '骰宝', 'bblive.getGameUrl GameUrlBy3 3008 1'],
    ['体育', '皇冠体育', '皇冠体育', 'ibo.launchGame'],
    ['体育', 'SBO体育', 'SBO体育', 'sbosoft.game.launch 1'],
  ] as const;
  for (const [kind, provider, game] of road) {
    await choose(kind);
    await choose(provider);
    await press(game);
    await page.getByTitle('游戏').waitFor();
    await page.goBack();
    await page.getByTitle('游戏').waitFor({ state: 'detached' });
  }
  expect(listLaunches()).toEqual(road.map(([, , , launch]) => launch));
});

it('leads from the home page to the lobbies of the providers, where they are open', async () => {
  await choose('电子');
  await choose('BB电子');
  expect(await page.getByRole('tabpanel').getByRole('listitem').count()).toBe(20);
  await press('查看更多');
  await page.getByTitle('游戏').waitFor();
  await page.goBack();
  expect(listLaunches()).toEqual(['bblive.getGameUrl LobbyUrl casino']);
  await control({ setting: 'THIRD_GAME_CONFIG', value: { openAgGames: false } });
  await choose('AG电子');
  await press('天际猎人');
  await agree('敬请期待');
  expect(listLaunches()).toHaveLength(1);
});
