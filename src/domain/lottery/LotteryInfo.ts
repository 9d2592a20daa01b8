import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, readInteger, readText } from '../json/read';

export interface LotteryInfo {
  readonly id: number;
  readonly name: string;
  readonly code: string;
  /** Path below the application's own pictures. */
  readonly logo: string;
  /** How often it draws, in words. */
  readonly frequencyRemark: string;
  /** The category tabs that list it. */
  readonly types: readonly string[];
  readonly isOpenToday: boolean;
  readonly sort: number;
  readonly frequency: Enum;
  readonly state?: Enum | undefined;
}

const FREQUENCY_HIGH: Enum = { code: 1, descrip: '高频彩' };
const FREQUENCY_LOW: Enum = { code: 2, descrip: '低频彩' };

export const LotteryInfo = {
  FREQUENCY_HIGH,
  FREQUENCY_LOW,

  /** The server names and states a lottery; logo, rhythm and tabs stand in the built-in table. */
  fromJson(json: Json): LotteryInfo {
    const map = asMap(json);
    return {
      id: readInteger(map, 'id') ?? 0,
      name: readText(map, 'shortName') ?? '',
      code: readText(map, 'code') ?? '',
      logo: '',
      frequencyRemark: '',
      types: [],
      isOpenToday: false,
      sort: 0,
      frequency: readEnum(map, 'frequency') ?? FREQUENCY_HIGH,
      state: readEnum(map, 'state'),
    };
  },
};
