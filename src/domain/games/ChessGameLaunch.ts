import { needed, orElse, readInteger, readListOf, readText } from '../json/read';
import { record } from '../json/record';

/** The opening hours of a card game, in epoch milliseconds. */
export interface GameOpenTime extends ReturnType<typeof GameOpenTime.fromJson> {}
export const GameOpenTime = {
  fromJson: record({
    gameType: needed(readInteger),
    startTime: orElse(readInteger, 0),
    endTime: orElse(readInteger, 0),
  }),
};

export interface ChessGameLaunch extends ReturnType<typeof ChessGameLaunch.fromJson> {}
export const ChessGameLaunch = {
  fromJson: record({
    /** Passed to the card-game engine to open the game. */
    token: needed(readText),
    listGameOpenTime: orElse(readListOf(GameOpenTime.fromJson), []),
  }),
};
