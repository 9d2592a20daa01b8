import { from, orElse, readFigure, readLabel, readListOf, readText } from '../json/read';
import { record } from '../json/record';

/** A recent winner. */
export interface RankingRow extends ReturnType<typeof readRow> {}
const readRow = record({
  /** Masked by the server. */
  hidedNickName: readLabel,
  /** In 元. */
  winningMoney: from('winningMoney.amount', readFigure),
  lotteryName: readLabel,
});

/** The home page's list of winners. */
export interface IndexRanking extends ReturnType<typeof IndexRanking.fromJson> {}
export const IndexRanking = {
  fromJson: record({
    showName: from('rankingType.showName', readText),
    listResult: orElse(readListOf(readRow), []),
  }),
};
