import type { Json } from '../json/parseJson';
import { asMap, readInteger, readLabel, readMap } from '../json/read';

/** How the client opens. */
export interface AppIndexSettings {
  /** Title of the winners' list. */
  readonly showName: string;
  /** First tab of the game hall. */
  readonly defaultTab: number;
  /** First tab of the main screen. */
  readonly defaultMenu: number;
  readonly siteKey: string;
}

export const AppIndexSettings = {
  fromJson(json: Json): AppIndexSettings {
    const map = asMap(json);
    return {
      showName: readLabel(readMap(map, 'lotteryRankingType') ?? {}, 'showName'),
      defaultTab: readInteger(map, 'defaultTab') ?? 0,
      defaultMenu: readInteger(map, 'defaultMenu') ?? 0,
      siteKey: readLabel(map, 'siteKey'),
    };
  },
};
