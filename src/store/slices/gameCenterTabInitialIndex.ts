import { createAction, type Reducer } from '@reduxjs/toolkit';

export const GameCenterTabInitialIndexAction = createAction<number>(
  'GameCenterTabInitialIndexAction',
);

/** The tab on which the game hall opens. */
export const gameCenterTabInitialIndexReducer: Reducer<number> = (tab = 0, action) =>
  GameCenterTabInitialIndexAction.match(action) ? action.payload : tab;
