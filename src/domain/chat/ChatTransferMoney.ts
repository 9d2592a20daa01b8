/*
 * Reads a transfer from JSON, with its two parties, its amount and its state.
 */
import { readEnum } from '../enums/Enum';
import { needed, readId, readInteger } from '../json/read';
import { record } from '../json/record';
import { readMoney } from '../money/Money';

/** A transfer between friends. */
export interface ChatTransferMoney extends ReturnType<typeof ChatTransferMoney.fromJson> {}
/**
 * A missing transferTime makes the read throw, while finishTime can be undefined.
 */
export const ChatTransferMoney = {
  fromJson: record({
    id: readId,
    fromUid: readId,
    toUid: readId,
    transferMoney: readMoney,
    transferTime: needed(readInteger),
    finishTime: readInteger,
    /** 0 pending, 1 received, 2 returned. */
    receiveState: readEnum,
  }),
};
