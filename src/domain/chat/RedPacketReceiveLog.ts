import { readFigure, readLabel, readText } from '../json/read';
import { record } from '../json/record';

/** A share that somebody took of a red packet. */
export interface RedPacketReceiveLog extends ReturnType<typeof RedPacketReceiveLog.fromJson> {}
export const RedPacketReceiveLog = {
  fromJson: record({
    id: readFigure,
    avatar: readText,
    nickName: readLabel,
    /* What the server says of it, each undefined where it says nothing. */
    senderString: readText,
    cattleString: readText,
    hitThunderString: readText,
    receiveMoney: readFigure,
    receiveTime: readFigure,
  }),
};
