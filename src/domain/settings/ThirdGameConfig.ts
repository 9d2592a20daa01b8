import type { Json } from '../json/parseJson';
import { asMap, readSwitch } from '../json/read';

/** Which outside providers can be played. */
export interface ThirdGameConfig {
  readonly openAgGames: boolean;
  readonly openBBGames: boolean;
  readonly openChessGames: boolean;
  readonly openIboGames: boolean;
}

const fromJson = (json: Json): ThirdGameConfig => {
  const map = asMap(json);
  return {
    openAgGames: readSwitch(map, 'openAgGames'),
    openBBGames: readSwitch(map, 'openBBGames'),
    openChessGames: readSwitch(map, 'openChessGames'),
    openIboGames: readSwitch(map, 'openIboGames'),
  };
};

export const ThirdGameConfig = { initial: fromJson({}), fromJson };
