import { useEffect } from 'react';
import { checkCardGames, takeOverCardGames } from '../../../services/hostGames';
import { store } from '../../../store/store';

/** Loads the state of the host's card games if that failed during the start. */
export const useCardGames = () => {
  useEffect(() => {
    const isKnown = Object.keys(store.getState().chessGameDownloadPercent).length > 0;
    if (!isKnown) checkCardGames().then(takeOverCardGames);
  }, []);
};
