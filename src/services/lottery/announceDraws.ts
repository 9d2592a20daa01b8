import { eventBus } from '../../store/eventBus';
import { ExpectIsRefreshedEvent } from '../../store/events/ExpectIsRefreshedEvent';
import { listenToState } from '../../store/store';

/** Announces new draws after they have been stored. */
export const announceDraws = () => {
  listenToState(
    (state) => state.currentPreviousExpectDataMap,
    (draws, previous) => {
      for (const [id, data] of Object.entries(draws))
        if (data !== previous[Number(id)] && data?.currentResultPlan && data.previousResultPlan)
          eventBus.post(new ExpectIsRefreshedEvent(Number(id)));
    },
  );
};
