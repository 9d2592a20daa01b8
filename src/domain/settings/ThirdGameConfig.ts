import { readSwitch } from '../json/read';
import { record } from '../json/record';

/** The outside providers that are open. */
export interface ThirdGameConfig extends ReturnType<typeof fromJson> {}
const fromJson = record({
  openAgGames: readSwitch,
  openBBGames: readSwitch,
  openChessGames: readSwitch,
  openIboGames: readSwitch,
});

export const ThirdGameConfig = { initial: fromJson({}), fromJson };
