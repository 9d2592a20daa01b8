import type { GameOpenTime } from './ChessGameLaunch';

export interface Opening {
  readonly isOpen: boolean;
  /** Milliseconds until the game closes or opens; left out where the server has named no time to come. */
  readonly left?: number;
}

/** Whether a game with opening hours can be played now. Nothing while its hours aren't known. */
export const findOpening = (times: GameOpenTime | undefined, now: number): Opening | undefined => {
  if (!times || times.startTime <= 0 || times.endTime <= 0) return undefined;
  const isOpen = now > times.startTime && now < times.endTime;
  const left = (isOpen ? times.endTime : times.startTime) - now;
  return left < 0 ? { isOpen } : { isOpen, left };
};
