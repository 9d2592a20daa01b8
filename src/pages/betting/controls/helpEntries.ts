import { iconDraws, iconStreak, iconSwitchGame } from '../../../ui/icons/betting';
import { iconChart, iconClose, iconInfo } from '../../../ui/icons/common';
import { iconHeadset, iconHome, iconReceipt } from '../../../ui/icons/main';

/** The menu entries of "助手" on the betting page. */
export const helpEntries = [
  { name: 'SwitchLottery', text: '切换游戏', icon: iconSwitchGame },
  { name: 'GoHome', text: '返回首页', icon: iconHome },
  { name: 'OrderRecord', text: '投注记录', icon: iconReceipt },
  { name: 'RecordDetail', text: '最近开奖', icon: iconDraws },
  { name: 'OpenTrend', text: '开奖走势', icon: iconChart },
  { name: 'OpenLongDragon', text: '长龙统计', icon: iconStreak },
  { name: 'PlayInstruction', text: '玩法说明', icon: iconInfo },
  { name: 'OnlineGuest', text: '在线客服', icon: iconHeadset },
  { name: 'ClosePlayHelp', text: '关闭助手', icon: iconClose },
] as const;
