import { createAction, type Reducer } from '@reduxjs/toolkit';

/** The tabs on which the game hall opens. */
export interface GameCenterTabs {
  readonly gameCenterTab1: number;
  readonly gameCenterTab2: number;
}

export const GameCenterTabInitialIndexAction = createAction<{
  gameCenterTab1?: number;
  gameCenterTab2: number;
}>('GameCenterTabInitialIndexAction');

export const gameCenterTabInitialIndexReducer: Reducer<GameCenterTabs> = (
  slice = { gameCenterTab1: 0, gameCenterTab2: 0 },
  action,
) =>
  GameCenterTabInitialIndexAction.match(action) ? { gameCenterTab1: 0, ...action.payload } : slice;
