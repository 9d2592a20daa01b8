import { readFigure, readSwitch } from '../json/read';
import { record } from '../json/record';

/** The figures of the savings balance, in the server's own words. */
export interface YebConfig extends ReturnType<typeof YebConfig.fromJson> {}
export const YebConfig = {
  fromJson: record({
    balance: readFigure,
    todayProfit: readFigure,
    sevenDaysProfit: readFigure,
    /** Percent. */
    yearFixedRate: readFigure,
    /** The account earns no interest any more. */
    disableProfit: readSwitch,
    introduction: readFigure,
    /** Transfers out that are left today. */
    lastTransferTimesDaily: readFigure,
  }),
};
