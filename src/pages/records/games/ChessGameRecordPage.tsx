/*
 * Shows card game bets by giving `DatedBets` a fetch and a row writer; the range of days and the
 * paging are handled there.
 */
import type { ChessGameBet } from '../../../domain/games/ChessGameBet';
import { providerCalls } from '../../../services/providers/providerCalls';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { writeOutcome } from '../shared/writeOutcome';
import { writeStake } from '../shared/writeStake';
import { DatedBets } from './DatedBets';

/**
 * The empty first text puts the outcome in second place on its line.
 */
const describeBet = (bet: ChessGameBet): RecordTexts => ({
  caption: `游戏编号：${bet.id}`,
  time: bet.createTime,
  name: bet.gameTypeName,
  detail: bet.gameLevelName,
  money: writeStake(bet.inputMoney.amount),
  notes: [['', writeOutcome(bet.costMoney)]],
});

/** The member's card games. */
export const ChessGameRecordPage = () => (
  <DatedBets describe={describeBet} fetch={providerCalls.chess.findBets} />
);
