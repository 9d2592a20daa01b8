import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { RouteHelper } from '../../navigation/RouteHelper';
import { HOME } from '../../navigation/tabs';
import { openCustomService } from '../../ui/openCustomService';
import type { helpEntries } from './controls/helpEntries';

type HelpName = (typeof helpEntries)[number]['name'];

/** The actions of the entries of "助手" that leave the page. */
export const helpWays: Readonly<Partial<Record<HelpName, (lottery: LotteryInfo) => unknown>>> = {
  GoHome: () => RouteHelper.pushWidget('MainApp', { index: HOME }),
  OrderRecord: () => RouteHelper.pushWidget('MyOrderIndex'),
  RecordDetail: (lottery) => RouteHelper.pushWidget('RecordDetail', { lottery }),
  OpenTrend: (lottery) =>
    RouteHelper.pushWidget('TrendIndex', { lottery }, { replaceCurrent: true }),
  OpenLongDragon: () => RouteHelper.pushWidget('AutoLongDragon'),
  PlayInstruction: ({ id }) =>
    RouteHelper.pushWidget('WebViewPage', {
      title: '玩法说明',
      path: `/lottery/playinstruction/${id}.html`,
    }),
  OnlineGuest: openCustomService,
};
