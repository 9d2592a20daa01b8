import { createAction, type Reducer } from '@reduxjs/toolkit';

type Percents = Readonly<Record<number, number>>;

/** -1 needs a download or an update, 0 to 99 downloading, 100 ready. */
export const ChessGameDownloadPercentAction = createAction<{ gameId: number; percent: number }>(
  'ChessGameDownloadPercentAction',
);

/** Lets the member download a game again. */
export const ChessGameDownloadFailedAction = createAction<number>('ChessGameDownloadFailedAction');

/** The download state of each native card game. It decreases only if a download fails. */
export const chessGameDownloadPercentReducer: Reducer<Percents> = (percents = {}, action) => {
  if (ChessGameDownloadFailedAction.match(action)) return { ...percents, [action.payload]: -1 };
  if (!ChessGameDownloadPercentAction.match(action)) return percents;
  const { gameId, percent } = action.payload;
  return { ...percents, [gameId]: Math.max(percents[gameId] ?? percent, percent) };
};
