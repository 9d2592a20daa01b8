import type { GameOpenTime } from './ChessGameLaunch';

export interface Opening {
  readonly isOpen: boolean;
  /** Milliseconds until the game closes or opens. Absent if the server has sent no future time. */
  readonly left?: number;
}

/** Returns whether a game is open now, or undefined if its hours are unknown. */
export const findOpening = (times: GameOpenTime | undefined, now: number): Opening | undefined => {
  if (!times || times.startTime <= 0 || times.endTime <= 0) return undefined;
  const isOpen = now > times.startTime && now < times.endTime;
  const left = (isOpen ? times.endTime : times.startTime) - now;
  return left < 0 ? { isOpen } : { isOpen, left };
};
