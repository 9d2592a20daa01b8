import { needed, orElse, readInteger, readSwitch } from '../json/read';
import { record } from '../json/record';

/** The platform's settings for a lottery that it offers. */
export interface LotteryOffer extends ReturnType<typeof LotteryOffer.fromJson> {}
export const LotteryOffer = {
  fromJson: record({
    lotteryId: needed(readInteger),
    /** Whether the home page lists it. */
    showIndex: readSwitch,
    isOpenToday: readSwitch,
    sort: orElse(readInteger, 0),
  }),
};
