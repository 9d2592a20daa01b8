import type { SboBet } from '../../../domain/games/SboBet';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { writeStake } from './writeStake';

/** Describes a sports bet with SBO, without its outcome and owner. */
export const describeSboBet = (bet: SboBet): RecordTexts => ({
  caption: `交易单序号：${bet.billNo}`,
  time: bet.betTime,
  name: bet.gameName,
  money: writeStake(bet.betAmount.amount),
});
