import { useEffect } from 'react';
import { askCardGames, takeOverCardGames } from '../../../services/hostGames';
import { store } from '../../../store/store';

/** Asks the host which card games it has, if the start didn't learn it. */
export const useCardGames = () => {
  useEffect(() => {
    const isKnown = Object.keys(store.getState().chessGameDownloadPercent).length > 0;
    if (!isKnown) askCardGames().then(takeOverCardGames);
  }, []);
};
