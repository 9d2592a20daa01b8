import { type Enum, readEnum } from '../enums/Enum';
import type { Json } from '../json/parseJson';
import { asMap, readFigure, readInteger, readLabel, required } from '../json/read';

/** The user's profile. */
export interface BaseUserInfo {
  readonly id: string;
  readonly agentId: string;
  readonly gradeId: string;
  readonly parentId: string;
  readonly userName: string;
  readonly trueName: string;
  readonly registerIp: string;
  readonly fromSource: string;
  readonly deviceId: string;
  readonly contactQQ: string;
  readonly contactWeixin: string;
  /** Country code, one blank and the number. */
  readonly contactMobile: string;
  readonly contactEmail: string;
  readonly remark: string;
  readonly vipLevelNum?: number | undefined;
  readonly state: Enum;
  readonly userType: Enum;
  readonly isFilteredRegisterMoney: Enum;
  readonly registerTime: number;
}

export const BaseUserInfo = {
  fromJson(json: Json): BaseUserInfo {
    const map = asMap(json);
    return {
      id: readFigure(map, 'id'),
      agentId: readFigure(map, 'agentId'),
      gradeId: readFigure(map, 'gradeId'),
      parentId: readFigure(map, 'parentId'),
      userName: readLabel(map, 'userName'),
      trueName: readLabel(map, 'trueName'),
      registerIp: readLabel(map, 'registerIp'),
      fromSource: readLabel(map, 'fromSource'),
      deviceId: readLabel(map, 'deviceId'),
      contactQQ: readLabel(map, 'contactQQ'),
      contactWeixin: readLabel(map, 'contactWeixin'),
      contactMobile: readLabel(map, 'contactMobile'),
      contactEmail: readLabel(map, 'contactEmail'),
      remark: readLabel(map, 'remark'),
      vipLevelNum: readInteger(map, 'vipLevelNum'),
      state: required(readEnum, map, 'state'),
      userType: required(readEnum, map, 'userType'),
      isFilteredRegisterMoney: required(readEnum, map, 'isFilteredRegisterMoney'),
      registerTime: required(readInteger, map, 'registerTime'),
    };
  },
};
