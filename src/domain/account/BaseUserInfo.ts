import { readEnum } from '../enums/Enum';
import { needed, readFigure, readInteger, readLabel } from '../json/read';
import { record } from '../json/record';

/** The user's profile. */
export interface BaseUserInfo extends ReturnType<typeof BaseUserInfo.fromJson> {}
export const BaseUserInfo = {
  fromJson: record({
    id: readFigure,
    agentId: readFigure,
    gradeId: readFigure,
    parentId: readFigure,
    userName: readLabel,
    trueName: readLabel,
    registerIp: readLabel,
    fromSource: readLabel,
    deviceId: readLabel,
    contactQQ: readLabel,
    contactWeixin: readLabel,
    /** Country code, one blank and the number. */
    contactMobile: readLabel,
    contactEmail: readLabel,
    remark: readLabel,
    vipLevelNum: readInteger,
    state: needed(readEnum),
    userType: needed(readEnum),
    isFilteredRegisterMoney: needed(readEnum),
    registerTime: needed(readInteger),
  }),
};
