import { orElse, readFigure, readText } from '../json/read';
import { record } from '../json/record';
import { readName } from './readName';

/** A share that somebody took of a red packet. */
export interface RedPacketReceiveLog extends ReturnType<typeof RedPacketReceiveLog.fromJson> {}
export const RedPacketReceiveLog = {
  fromJson: record({
    id: readFigure,
    avatar: readText,
    nickName: orElse(readName, ''),
    /* What the server says of it, each undefined where it says nothing. */
    senderString: readText,
    cattleString: readText,
    hitThunderString: readText,
    receiveMoney: readFigure,
    receiveTime: readFigure,
  }),
};
