import type { GameBet } from '../../../domain/games/GameBet';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { writeStake } from './writeStake';

/** Describes a bet on an electronic or live game, without its outcome and owner. */
export const describeGameBet = (bet: GameBet): RecordTexts => ({
  caption: `订单号：${bet.billNo}`,
  time: bet.betTime,
  name: bet.gameName,
  detail: bet.roundNo ? `第${bet.roundNo}场` : bet.gameCode,
  money: writeStake(bet.betAmount.amount),
});
