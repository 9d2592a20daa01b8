import { eventBus } from '../../../store/eventBus';
import {
  CloseLatelyLotteryResultEvent,
  ClosePlayHelpMenuEvent,
} from '../../../store/events/BuyPageCloseEvent';

/** Closes what lies over the numbers: the table of recent draws and the assistant. */
export const uncoverPanel = () => {
  eventBus.post(new CloseLatelyLotteryResultEvent());
  eventBus.post(new ClosePlayHelpMenuEvent());
};
