import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, readId, readInteger, readLabel, required } from '../json/read';

/** A message of the platform to the user. */
export interface Message {
  readonly id: string;
  readonly title: string;
  readonly desc: string;
  readonly textBody: string;
  readonly createdTime: number;
  /** Code 1 is read. */
  readonly isRead: Enum;
}

export const Message = {
  fromJson(json: Json): Message {
    const map = asMap(json);
    return {
      id: readId(map, 'id'),
      title: readLabel(map, 'title'),
      desc: readLabel(map, 'desc'),
      textBody: readLabel(map, 'textBody'),
      createdTime: required(readInteger, map, 'createdTime'),
      isRead: required(readEnum, map, 'isRead'),
    };
  },
};
