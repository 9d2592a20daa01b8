import { LotteryData } from '../../src/domain/lottery/LotteryData';
import { findLotteryFamily, type LotteryFamily } from '../../src/domain/lottery/LotteryFamily';
import type { LotteryInfo } from '../../src/domain/lottery/LotteryInfo';
import { drawOpenCode } from '../lottery/openCodes';
import {
  dateOf,
  drawEvery,
  findCurrent,
  findNext,
  findOpenTime,
  findPrevious,
  type Rhythm,
  readRhythm,
  type Slot,
} from '../lottery/Rhythm';
import { Refusal } from '../protocol/Refusal';
import type { Clock } from './Clock';

export interface Lottery extends LotteryInfo {
  readonly family: LotteryFamily;
  /** Tests can replace it. */
  rhythm: Rhythm;
  isOnSale: boolean;
}

export interface Draw {
  readonly lottery: Lottery;
  readonly slot: Slot;
  readonly expect: string;
  readonly shortExpect: string;
  readonly isLastOfDay: boolean;
  readonly betStartTime: number;
  readonly betStopTime: number;
  readonly openTime: number;
}

/** Milliseconds between a draw's `openTime` and its result. */
const RESULT_DELAY = 2000;

const createLottery = (info: LotteryInfo): Lottery | undefined => {
  const family = findLotteryFamily(info.id);
  return family && { ...info, family, rhythm: readRhythm(info.frequencyRemark), isOnSale: true };
};

const countDrawDays = (rhythm: Rhythm, slot: Slot): number => {
  const year = dateOf(slot).getUTCFullYear();
  let count = 0;
  for (let at = slot; dateOf(at).getUTCFullYear() === year; at = findPrevious(rhythm, at)) count++;
  return count;
};

/** Lotteries with one draw a day number their draws through the year, others through the day. */
const findNumbers = (rhythm: Rhythm, slot: Slot): readonly [date: string, number: string] => {
  const date = dateOf(slot).toISOString().slice(0, 10).replaceAll('-', '');
  return rhythm.count === 1
    ? [date.slice(0, 4), String(countDrawDays(rhythm, slot)).padStart(3, '0')]
    : [date, String(slot.index).padStart(rhythm.count < 1000 ? 3 : 4, '0')];
};

/** All past and future draws, calculated on request. */
export class Draws {
  readonly #lotteries = new Map(
    LotteryData.listInfos.flatMap((info) => {
      const lottery = createLottery(info);
      return lottery ? [[info.id, lottery]] : [];
    }),
  );
  readonly #wishes = new Map<string, readonly string[]>();
  readonly #calledOff = new Set<string>();

  constructor(private readonly clock: Clock) {}

  get lotteries(): readonly Lottery[] {
    return [...this.#lotteries.values()];
  }

  findLottery(lotteryId: string | number): Lottery {
    const lottery = this.#lotteries.get(Number(lotteryId));
    if (!lottery) throw new Refusal('invalid_parameter', `未知的彩种：${lotteryId}`);
    return lottery;
  }

  findCurrent(lottery: Lottery): Draw {
    return this.#describe(lottery, findCurrent(lottery.rhythm, this.clock.now()));
  }

  findPrevious({ lottery, slot }: Draw): Draw {
    return this.#describe(lottery, findPrevious(lottery.rhythm, slot));
  }

  findNext({ lottery, slot }: Draw): Draw {
    return this.#describe(lottery, findNext(lottery.rhythm, slot));
  }

  findLastOfDay({ lottery, slot }: Draw): Draw {
    return this.#describe(lottery, { ...slot, index: lottery.rhythm.count });
  }

  /** The draws before the current one, newest first. */
  *listPast(lottery: Lottery): Generator<Draw> {
    for (let draw = this.findCurrent(lottery); ; ) {
      draw = this.findPrevious(draw);
      yield draw;
    }
  }

  /** Returns the current draw or an earlier one by its number. */
  find(lottery: Lottery, expect: string): Draw {
    let draw = this.findCurrent(lottery);
    while (draw.expect > expect) draw = this.findPrevious(draw);
    if (draw.expect !== expect) throw new Refusal('invalid_parameter', `未知的期号：${expect}`);
    return draw;
  }

  /** Returns the balls, or undefined before the result. */
  findOpenCode({ lottery, expect, openTime }: Draw): readonly string[] | undefined {
    if (this.clock.now() < openTime + RESULT_DELAY) return undefined;
    const key = `${lottery.id}/${expect}`;
    if (this.#calledOff.has(key)) return undefined;
    return this.#wishes.get(key) ?? drawOpenCode(lottery.family, key);
  }

  /** Sets the result of a future draw. */
  setOpenCode({ lottery, expect }: Draw, balls: readonly string[]) {
    this.#wishes.set(`${lottery.id}/${expect}`, balls);
  }

  /** Cancels a draw. */
  callOff({ lottery, expect }: Draw) {
    this.#calledOff.add(`${lottery.id}/${expect}`);
  }

  isCalledOff({ lottery, expect }: Draw): boolean {
    return this.#calledOff.has(`${lottery.id}/${expect}`);
  }

  setRhythm(lottery: Lottery, seconds: number) {
    lottery.rhythm = drawEvery(seconds * 1000);
  }

  #describe(lottery: Lottery, slot: Slot): Draw {
    const { rhythm } = lottery;
    const [date, shortExpect] = findNumbers(rhythm, slot);
    const openTime = findOpenTime(rhythm, slot);
    return {
      lottery,
      slot,
      expect: date + shortExpect,
      shortExpect,
      isLastOfDay: slot.index === rhythm.count,
      betStartTime: findOpenTime(rhythm, findPrevious(rhythm, slot)),
      betStopTime: openTime - Math.min(30_000, Math.floor(rhythm.every / 12)),
      openTime,
    };
  }
}
