import { createAction, type Reducer } from '@reduxjs/toolkit';

type Percents = Readonly<Record<number, number>>;

/** -1 needs a download or an update, 0 to 99 downloading, 100 ready. */
export const ChessGameDownloadPercentAction = createAction<{ gameId: number; percent: number }>(
  'ChessGameDownloadPercentAction',
);

/** The download state of each native card game. It never decreases. */
export const chessGameDownloadPercentReducer: Reducer<Percents> = (percents = {}, action) => {
  if (!ChessGameDownloadPercentAction.match(action)) return percents;
  const { gameId, percent } = action.payload;
  return { ...percents, [gameId]: Math.max(percents[gameId] ?? percent, percent) };
};
