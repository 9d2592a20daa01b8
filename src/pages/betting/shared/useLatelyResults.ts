import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LatelyOpenResults } from '../../../domain/lottery/LatelyOpenResults';
import { LotteryResultApi } from '../../../server/apis/LotteryResultApi';
import { eventBus } from '../../../store/eventBus';
import { ExpectIsRefreshedEvent } from '../../../store/events/ExpectIsRefreshedEvent';

interface State {
  /** The last answer stays while a newer one is on its way. */
  readonly results?: LatelyOpenResults;
  readonly error?: unknown;
}

/** The latest draws of a lottery, loaded when they are opened and after each draw while they stay open. */
export const useLatelyResults = (lotteryId: number, isOpen: boolean) => {
  const [state, setState] = useState<State>({});
  const lastTurn = useRef(0);

  const load = async () => {
    lastTurn.current += 1;
    const turn = lastTurn.current;
    try {
      const results = await LotteryResultApi.getLatelyTenLotteryResult(lotteryId);
      if (turn === lastTurn.current) setState({ results });
    } catch (error) {
      if (turn === lastTurn.current) setState((last) => ({ ...last, error }));
    }
  };

  const refresh = useEffectEvent(load);
  useEffect(() => {
    if (!isOpen) return;
    refresh();
    return eventBus.listen(ExpectIsRefreshedEvent, (event) => {
      if (event.lotteryId === lotteryId) refresh();
    });
  }, [isOpen, lotteryId]);

  const reload = () => {
    setState(({ error: _, ...last }) => last);
    load();
  };
  return { ...state, reload };
};
