import { needed, orElse, readInteger, readSwitch } from '../json/read';
import { record } from '../json/record';

/** What the platform says about a lottery that it offers. */
export interface LotteryOffer extends ReturnType<typeof LotteryOffer.fromJson> {}
export const LotteryOffer = {
  fromJson: record({
    lotteryId: needed(readInteger),
    /** On the home page. */
    showIndex: readSwitch,
    isOpenToday: readSwitch,
    sort: orElse(readInteger, 0),
  }),
};
