import type { Json } from '../json/parseJson';
import { asListOf, asMap, member, readInteger, readText, required } from '../json/read';

/** When a card game can be played, in epoch milliseconds. */
export interface GameOpenTime {
  readonly gameType: number;
  readonly startTime: number;
  readonly endTime: number;
}

export interface ChessGameLaunch {
  /** Opens the game in the card-game engine. */
  readonly token: string;
  readonly listGameOpenTime: readonly GameOpenTime[];
}

export const GameOpenTime = {
  fromJson(json: Json): GameOpenTime {
    const map = asMap(json);
    return {
      gameType: required(readInteger, map, 'gameType'),
      startTime: required(readInteger, map, 'startTime'),
      endTime: required(readInteger, map, 'endTime'),
    };
  },
};

export const ChessGameLaunch = {
  fromJson(json: Json): ChessGameLaunch {
    const map = asMap(json);
    return {
      token: required(readText, map, 'token'),
      listGameOpenTime: member(asListOf(GameOpenTime.fromJson))(map, 'listGameOpenTime') ?? [],
    };
  },
};
