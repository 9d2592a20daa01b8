import { from, orElse, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';

/** The tabs that the client opens with. */
export interface AppIndexSettings extends ReturnType<typeof AppIndexSettings.fromJson> {}
export const AppIndexSettings = {
  fromJson: record({
    /** Title of the winners' list. */
    showName: from('lotteryRankingType.showName', readLabel),
    /** First tab of the game hall. */
    defaultTab: orElse(readInteger, 0),
    /** First tab of the main screen. */
    defaultMenu: orElse(readInteger, 0),
    siteKey: readLabel,
  }),
};
