import type { Json } from '../json/parseJson';
import { asListOf, asMap, member, readFigure, readLabel, readMap, readText } from '../json/read';

/** Someone who has won lately. */
export interface RankingRow {
  /** Already masked. */
  readonly hidedNickName: string;
  /** In 元. */
  readonly winningMoney: string;
  readonly lotteryName: string;
}

/** The home page's list of winners. */
export interface IndexRanking {
  readonly showName?: string | undefined;
  readonly listResult: readonly RankingRow[];
}

const readRow = (json: Json): RankingRow => {
  const map = asMap(json);
  return {
    hidedNickName: readLabel(map, 'hidedNickName'),
    winningMoney: readFigure(readMap(map, 'winningMoney') ?? {}, 'amount'),
    lotteryName: readLabel(map, 'lotteryName'),
  };
};

export const IndexRanking = {
  fromJson(json: Json): IndexRanking {
    const map = asMap(json);
    return {
      showName: readText(readMap(map, 'rankingType') ?? {}, 'showName'),
      listResult: member(asListOf(readRow))(map, 'listResult') ?? [],
    };
  },
};
