/*
 * Turns the screen upright and requests the return of the money in the PG wallet when the host
 * reports a stopped game; ignores other events.
 */
import { setScreenMode } from '../../device/screenMode';
import type { JsonMap } from '../../domain/json/parseJson';
import { readText } from '../../domain/json/read';
import { endHostGame } from './gameWallets';

/** Handles the host's events about PG games. */
export const PGGameUtil = {
  onEvent(event: JsonMap) {
    if (readText(event, 'dataType') === 'pgGameStopped') PGGameUtil.onGameStoppedEvent();
  },

  onGameStoppedEvent() {
    setScreenMode('upright', true);
    endHostGame('pg');
  },
};
