import { HostShell } from '../device/HostShell';
import { getSettings } from '../device/settings';
import type { Json } from '../domain/json/parseJson';
import { asMap, readInteger, readText } from '../domain/json/read';
import { eventBus } from '../store/eventBus';
import { EventData } from '../store/events/EventData';
import { ChessGameDownloadPercentAction } from '../store/slices/chessGameDownloadPercent';
import { store } from '../store/store';
import { changeStartUp } from './startUp/startUpState';

const recordDownload = (gameId: number | undefined, percent: number | undefined) => {
  if (gameId === 0) changeStartUp({ basePercent: percent });
  else if (gameId !== undefined && percent !== undefined)
    store.dispatch(ChessGameDownloadPercentAction({ gameId, percent }));
};

/** Takes over what the host's game engines report: downloads, its floating menu and its own alert. */
export const followHostGames = () => {
  HostShell.listenToGames('game', (json) => {
    const event = asMap(json as Json);
    const dataType = readText(event, 'dataType');
    if (dataType === 'downloadPercent')
      recordDownload(readInteger(event, 'gameId'), readInteger(event, 'percent'));
    if (getSettings().platform !== 'android') return;
    if (dataType === 'floatButtonInMainActivityEvent')
      eventBus.post(new EventData('floatButtonInMainActivityEvent', event));
    if (dataType === 'globalAlertCallback')
      eventBus.post(new EventData('globalAlertCallbackEvent', event));
  });
};
