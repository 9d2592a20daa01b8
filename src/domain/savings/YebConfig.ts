import { readFigure, readSwitch } from '../json/read';
import { record } from '../json/record';

/** The figures of the savings balance (yeb), as formatted by the server. */
export interface YebConfig extends ReturnType<typeof YebConfig.fromJson> {}
export const YebConfig = {
  fromJson: record({
    balance: readFigure,
    todayProfit: readFigure,
    sevenDaysProfit: readFigure,
    /** Percent. */
    yearFixedRate: readFigure,
    /** Whether the account has stopped earning interest. */
    disableProfit: readSwitch,
    introduction: readFigure,
    /** The number of transfers out left today. */
    lastTransferTimesDaily: readFigure,
  }),
};
