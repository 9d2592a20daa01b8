import { type Enum, readEnum } from '../enums/Enum';
import { from, orElse, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';
import { shorten } from '../text/shorten';

const FREQUENCY_HIGH: Enum = { code: 1, descrip: '高频彩' };
const FREQUENCY_LOW: Enum = { code: 2, descrip: '低频彩' };

export interface LotteryInfo extends ReturnType<typeof LotteryInfo.fromJson> {}
export const LotteryInfo = {
  FREQUENCY_HIGH,
  FREQUENCY_LOW,

  /** The server sends name and state. Logo, rhythm and tabs come from the built-in table. */
  fromJson: record({
    id: orElse(readInteger, 0),
    /** Group notices contain lotteries too, so another member may have written the name. */
    name: from('shortName', (map, key) => shorten(readLabel(map, key), 50)),
    code: readLabel,
    /** Path within the built-in pictures. */
    logo: () => '',
    /** How often there is a draw, in words. */
    frequencyRemark: () => '',
    /** The category tabs that include the lottery. */
    types: (): readonly string[] => [],
    isOpenToday: () => false,
    sort: () => 0,
    frequency: orElse(readEnum, FREQUENCY_HIGH),
    state: readEnum,
  }),
};
