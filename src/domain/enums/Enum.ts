import type { Json } from '../json/parseJson';
import { asMap, member, readFlag, readText, readTolerantInteger } from '../json/read';

/** One value of a server enumeration. The client keeps no table of codes; it shows `descrip`. */
export interface Enum {
  readonly code: number;
  readonly descrip?: string | undefined;
  readonly descrip1?: string | undefined;
  readonly descrip2?: string | undefined;
  readonly waitingApproval?: boolean | undefined;
}

export const Enum = {
  fromJson(json: Json): Enum {
    const map = asMap(json);
    return {
      code: readTolerantInteger(map, 'code'),
      descrip: readText(map, 'descrip'),
      descrip1: readText(map, 'descrip1'),
      descrip2: readText(map, 'descrip2'),
      waitingApproval: readFlag(map, 'waitingApproval'),
    };
  },
};

export const readEnum = member(Enum.fromJson);
