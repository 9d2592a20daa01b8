import type { Json } from '../json/parseJson';
import { asMap, readInteger, readSwitch, required } from '../json/read';

/** What the platform says about a lottery that it offers. */
export interface LotteryOffer {
  readonly lotteryId: number;
  /** On the home page. */
  readonly showIndex: boolean;
  readonly isOpenToday: boolean;
  readonly sort: number;
}

export const LotteryOffer = {
  fromJson(json: Json): LotteryOffer {
    const map = asMap(json);
    return {
      lotteryId: required(readInteger, map, 'lotteryId'),
      showIndex: readSwitch(map, 'showIndex'),
      isOpenToday: readSwitch(map, 'isOpenToday'),
      sort: readInteger(map, 'sort') ?? 0,
    };
  },
};
