import { orElse, readFigure, readText } from '../json/read';
import { record } from '../json/record';
import { readName } from './readName';

/** One member's share of a red packet. */
export interface RedPacketReceiveLog extends ReturnType<typeof RedPacketReceiveLog.fromJson> {}
export const RedPacketReceiveLog = {
  fromJson: record({
    id: readFigure,
    avatar: readText,
    nickName: orElse(readName, ''),
    /* The server's own texts, each undefined if absent. */
    senderString: readText,
    cattleString: readText,
    hitThunderString: readText,
    receiveMoney: readFigure,
    receiveTime: readFigure,
  }),
};
