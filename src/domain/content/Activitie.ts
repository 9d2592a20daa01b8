import type { Json } from '../json/parseJson';
import { asMap, readId, readInteger, readLabel, required } from '../json/read';

/** A promotion. */
export interface Activitie {
  readonly id: string;
  readonly title: string;
  readonly startTime: number;
  readonly endTime: number;
  /** Address of its picture. */
  readonly litpic: string;
  readonly briefly: string;
}

export const Activitie = {
  fromJson(json: Json): Activitie {
    const map = asMap(json);
    return {
      id: readId(map, 'id'),
      title: readLabel(map, 'title'),
      startTime: required(readInteger, map, 'startTime'),
      endTime: required(readInteger, map, 'endTime'),
      litpic: readLabel(map, 'litpic'),
      briefly: readLabel(map, 'briefly'),
    };
  },
};
