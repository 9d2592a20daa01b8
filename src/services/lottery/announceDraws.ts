import { eventBus } from '../../store/eventBus';
import { ExpectIsRefreshedEvent } from '../../store/events/ExpectIsRefreshedEvent';
import type { CurrentPreviousExpectDataMap } from '../../store/slices/currentPreviousExpectDataMap';
import { listenToState } from '../../store/store';

const announce = (lotteryId: number, data: CurrentPreviousExpectDataMap[number]) => {
  const current = data?.currentResultPlan;
  const previous = data?.previousResultPlan;
  if (!current || !previous) return;
  eventBus.post(
    new ExpectIsRefreshedEvent(
      lotteryId,
      current.lotteryCode ?? '',
      previous.expect ?? '',
      previous.shortExpect ?? '',
      current.expect ?? '',
      current.shortExpect ?? '',
    ),
  );
};

/** Announces new draws after they have been stored. */
export const announceDraws = () => {
  listenToState(
    (state) => state.currentPreviousExpectDataMap,
    (draws, previous) => {
      for (const [id, data] of Object.entries(draws))
        if (data !== previous[Number(id)]) announce(Number(id), data);
    },
  );
};
