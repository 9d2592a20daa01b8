import type { SboBet } from '../../../domain/games/SboBet';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { writeStake } from './writeStake';

/** A sports bet with SBO, but for what came of it and whose it is. */
export const describeSboBet = (bet: SboBet): RecordTexts => ({
  caption: `交易单序号：${bet.billNo}`,
  time: bet.betTime,
  name: bet.gameName,
  money: writeStake(bet.betAmount),
});
