import type { PlayMode } from '../../domain/playmodes/PlayMode';

/** The server's present odds of a lottery have arrived, in its play modes. */
export class OddsLoadedEvent {
  constructor(
    readonly lotteryId: number,
    readonly playModes: readonly PlayMode[],
  ) {}
}
