import { setScreenMode } from '../../device/screenMode';
import type { JsonMap } from '../../domain/json/parseJson';
import { readInteger, readText } from '../../domain/json/read';
import { ChessGameData } from '../../domain/providers/ChessGameData';
import { eventBus } from '../../store/eventBus';
import { HostNoteEvent } from '../../store/events/NoteEvents';
import { endHostGame, enterGame } from './gameWallets';

/** Ends the running game. Undefined if the game began before the client last started. */
let leaveGame: (() => void) | undefined;

const notify = (text: string) => eventBus.post(new HostNoteEvent(text));

const handlers: Readonly<Record<string, (event: JsonMap) => void>> = {
  downloadPercent(event) {
    const game = ChessGameData.gameInfoMap.get(readInteger(event, 'gameId') ?? 0);
    if (game && (readInteger(event, 'percent') ?? 0) >= 100)
      notify(`棋牌游戏[${game.name}]已完成下载`);
  },

  gameStarted() {
    setScreenMode('sideways', false);
    leaveGame?.();
    leaveGame = enterGame('chess');
  },

  gameStoped() {
    setScreenMode('upright', true);
    if (leaveGame) leaveGame();
    else endHostGame('chess');
    leaveGame = undefined;
  },

  gameNotice(event) {
    const text = readText(event, 'gameError');
    if (text) notify(text);
  },
};

/** Handles the events of the host's card-game engine. */
export const ChessGameUtil = {
  onEvent: (event: JsonMap) => handlers[readText(event, 'dataType') ?? '']?.(event),
};
