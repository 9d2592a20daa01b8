import { readEnum } from '../enums/Enum';
import { needed, readId, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';

/** A message from the platform to the user. */
export interface Message extends ReturnType<typeof Message.fromJson> {}
export const Message = {
  fromJson: record({
    id: readId,
    title: readLabel,
    desc: readLabel,
    textBody: readLabel,
    createdTime: needed(readInteger),
    /** Code 1 means read. */
    isRead: needed(readEnum),
  }),
};
