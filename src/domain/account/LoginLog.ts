import { needed, readFigure, readInteger } from '../json/read';
import { record } from '../json/record';

/** One past login. */
export interface LoginLog extends ReturnType<typeof LoginLog.fromJson> {}
export const LoginLog = {
  fromJson: record({
    id: readFigure,
    loginTime: needed(readInteger),
    /** The device. */
    fromSource: readFigure,
    /** The region. */
    loginLocal: readFigure,
  }),
};
