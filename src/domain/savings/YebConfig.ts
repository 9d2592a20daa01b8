import type { Json } from '../json/parseJson';
import { asMap, readFigure, readSwitch } from '../json/read';

/** The figures of the savings balance, in the server's own words. */
export interface YebConfig {
  readonly balance: string;
  readonly todayProfit: string;
  readonly sevenDaysProfit: string;
  /** Percent. */
  readonly yearFixedRate: string;
  /** The account earns no interest any more. */
  readonly disableProfit: boolean;
  readonly introduction: string;
  /** Transfers out that are left today. */
  readonly lastTransferTimesDaily: string;
}

export const YebConfig = {
  fromJson(json: Json): YebConfig {
    const map = asMap(json);
    return {
      balance: readFigure(map, 'balance'),
      todayProfit: readFigure(map, 'todayProfit'),
      sevenDaysProfit: readFigure(map, 'sevenDaysProfit'),
      yearFixedRate: readFigure(map, 'yearFixedRate'),
      disableProfit: readSwitch(map, 'disableProfit'),
      introduction: readFigure(map, 'introduction'),
      lastTransferTimesDaily: readFigure(map, 'lastTransferTimesDaily'),
    };
  },
};
