import type { Json } from '../json/parseJson';
import { asMap, readFigure, readInteger, required } from '../json/read';

/** One past login. */
export interface LoginLog {
  readonly id: string;
  readonly loginTime: number;
  /** The device. */
  readonly fromSource: string;
  /** The region. */
  readonly loginLocal: string;
}

export const LoginLog = {
  fromJson(json: Json): LoginLog {
    const map = asMap(json);
    return {
      id: readFigure(map, 'id'),
      loginTime: required(readInteger, map, 'loginTime'),
      fromSource: readFigure(map, 'fromSource'),
      loginLocal: readFigure(map, 'loginLocal'),
    };
  },
};
