import type { LotteryFamily } from '../domain/lottery/LotteryFamily';
import type { LotteryInfo } from '../domain/lottery/LotteryInfo';
import { PlayModeData } from '../domain/playmodes/PlayModeData';
import type { PageName } from '../navigation/Pages';
import type { FetchedPage, PageTable } from './pageLoader';

/** The betting page of a family of lotteries. Its catalogue loads with it. */
const betting = <F extends LotteryFamily>(family: F) => ({
  title: ({ lottery }: { readonly lottery: LotteryInfo }) => lottery.name,
  async load() {
    const [{ BettingPage }] = await Promise.all([
      import('../pages/betting/BettingPage'),
      PlayModeData[family].load(),
    ]);
    return { [family]: BettingPage } as Record<F, typeof BettingPage>;
  },
});

/** The title and the code of every page. */
export const pages: PageTable = {
  MyIndex: { title: '用户中心', load: () => import('../pages/account/MyIndex') },
  GameCenter: { title: '游戏大厅', load: () => import('../pages/home/GameCenter') },
  SSC: betting('SSC'),
  B11x5: betting('B11x5'),
  HK6: betting('HK6'),
  FC3D: betting('FC3D'),
  K3: betting('K3'),
  PK10: betting('PK10'),
  B28: betting('B28'),
  AutoBuyCart: {
    title: ({ lottery }) => lottery.name,
    load: () => import('../pages/cart/AutoBuyCart'),
  },
  AutoTrace: { title: '追号', load: () => import('../pages/trace/AutoTrace') },
  Login: { title: '用户登录', load: () => import('../pages/account/Login') },
  Register: { title: '用户注册', load: () => import('../pages/account/Register') },
  RegisterTrial: { title: '试玩登录', load: () => import('../pages/account/RegisterTrial') },

  ThirdGameWebViewPage: {
    title: '',
    isFullScreen: true,
    load: () => import('../pages/providers/ThirdGameWebViewPage'),
  },
  ArenaHub: { title: '竞技汇', load: () => import('../pages/providers/lobby/ArenaHub') },
  ChatIndex: { title: '在线汀语', load: () => import('../pages/chat/ChatIndex') },
  MyOrderIndex: { title: '投注记录', load: () => import('../pages/records/MyOrderIndex') },
  LotteryOrderDetail: {
    title: '投注详情',
    load: () => import('../pages/records/LotteryOrderDetail'),
  },
  RedPacketDetail: {
    title: '红包详情',
    load: () => import('../pages/records/games/RedPacketDetail'),
  },
  OpenIndex: { title: '开奖大厅', load: () => import('../pages/draws/OpenIndex') },
  AutoLongDragon: { title: '长龙统计', load: () => import('../pages/streaks/AutoLongDragon') },
  RecordDetail: {
    title: ({ lottery }) => lottery.name,
    load: () => import('../pages/draws/RecordDetail'),
  },
  TrendIndex: {
    title: ({ lottery }) => lottery.name,
    load: () => import('../pages/draws/TrendIndex'),
  },
  ActivitieIndex: { title: '最新活动', load: () => import('../pages/home/ActivitieIndex') },
  NoticeDetail: { title: '最新活动', load: () => import('../pages/home/NoticeDetail') },
  WebViewPage: { title: ({ title }) => title, load: () => import('../ui/web/WebViewPage') },
  MySettings: { title: '更多设置', load: () => import('../pages/account/MySettings') },
  UpdatePassword: { title: '修改登录密码', load: () => import('../pages/account/UpdatePassword') },
  UpdateWithdrawPassword: {
    title: '修改提款密码',
    load: () => import('../pages/account/UpdateWithdrawPassword'),
  },
  DynamicCaptchaSettings: {
    title: '绑定动态验证码',
    load: () => import('../pages/account/DynamicCaptchaSettings'),
  },
  LoginRecords: { title: '登录记录', load: () => import('../pages/account/LoginRecords') },
  BindPhone: { title: '登记手机号', load: () => import('../pages/account/BindPhone') },
  About: { title: '关于我们', load: () => import('../pages/account/About') },
  ChatWindow: {
    title: ({ title }) => title,
    load: () => import('../pages/chat/conversation/ChatWindow'),
  },
  ApplyFriend: { title: '添加好友', load: () => import('../pages/chat/contacts/ApplyFriend') },
  ApplyGroup: { title: '加入群组', load: () => import('../pages/chat/contacts/ApplyGroup') },
  ChatGroupInfoDetail: {
    title: ({ group }) => group.name ?? '群组详情',
    load: () => import('../pages/chat/groups/ChatGroupInfoDetail'),
  },
  ChatUserInfoDetail: {
    title: '用户详情',
    load: () => import('../pages/chat/contacts/ChatUserInfoDetail'),
  },
  CreateGroup: { title: '创建群组', load: () => import('../pages/chat/groups/CreateGroup') },
  EditChatAccountRemind: {
    title: '编辑汀语账号',
    load: () => import('../pages/chat/contacts/EditChatAccountRemind'),
  },
  GroupSelectAvatar: {
    title: '群组头像',
    load: () => import('../pages/chat/contacts/GroupSelectAvatar'),
  },
  GroupSetting: { title: '群组设置', load: () => import('../pages/chat/groups/GroupSetting') },
  InviteFriendToGroup: {
    title: '邀请入群',
    load: () => import('../pages/chat/groups/InviteFriendToGroup'),
  },
  RedPacketMoneyRangeSet: {
    title: '红包发送金额设定',
    load: () => import('../pages/chat/groups/RedPacketMoneyRangeSet'),
  },
  SetGroupAdmin: {
    title: '设置群管理员',
    load: () => import('../pages/chat/groups/SetGroupAdmin'),
  },
  SetGroupNotice: {
    title: '设置群公告',
    load: () => import('../pages/chat/groups/SetGroupNotice'),
  },
  TransferGroupOwner: {
    title: '转让群',
    load: () => import('../pages/chat/groups/TransferGroupOwner'),
  },
  SetChatUserInfo: {
    title: '编辑个人信息',
    load: () => import('../pages/chat/contacts/SetChatUserInfo'),
  },
  UserSelectAvatar: {
    title: '修改头像',
    load: () => import('../pages/chat/contacts/UserSelectAvatar'),
  },
  TextEditWidget: {
    title: ({ title }) => title,
    load: () => import('../pages/chat/TextEditWidget'),
  },
  TrialLimitErrorPage: { title: '系统提示', load: () => import('./TrialLimitErrorPage') },
  SelectAtGroupUser: {
    title: '选择提醒的人',
    load: () => import('../pages/chat/input/SelectAtGroupUser'),
  },
  ChatShareSelect: {
    title: ({ title }) => title,
    load: () => import('../pages/chat/share/ChatShareSelect'),
  },
  CreateRedPacket: { title: '创建红包', load: () => import('../pages/redpacket/CreateRedPacket') },
  RedPacketRule: { title: '玩法规则', load: () => import('../pages/redpacket/RedPacketRule') },
  QuickRedPacketSetting: {
    title: '发包快捷设置',
    load: () => import('../pages/redpacket/QuickRedPacketSetting'),
  },
  TransferMoney: { title: '转账', load: () => import('../pages/redpacket/TransferMoney') },
  ShowTransferMoney: {
    title: '转账详情',
    load: () => import('../pages/redpacket/ShowTransferMoney'),
  },
  TransferMoneyToFriend: {
    title: '好友转账',
    load: () => import('../pages/redpacket/TransferMoneyToFriend'),
  },
  YesterdayWinRanking: {
    title: '盈利排行榜',
    load: () => import('../pages/chat/contacts/YesterdayWinRanking'),
  },
  VipDetail: { title: '我的VIP', load: () => import('../pages/account/VipDetail') },
  VipTodayDetail: { title: '每日加奖', load: () => import('../pages/account/VipTodayDetail') },
  MessageRecord: { title: '个人消息', load: () => import('../pages/records/MessageRecord') },
  MessageDetail: { title: '消息详情', load: () => import('../pages/records/MessageDetail') },
  BalanceMore: { title: '账户明细', load: () => import('../pages/providers/BalanceMore') },
  BalanceRecordLogs: {
    title: '账户明细',
    load: () => import('../pages/records/BalanceRecordLogs'),
  },
  YebMain: { title: '余额宝', load: () => import('../pages/balance/YebMain') },
  TransferIn: { title: '转入余额宝', load: () => import('../pages/balance/TransferIn') },
  TransferOut: { title: '转出余额宝', load: () => import('../pages/balance/TransferOut') },
  YebBalanceLogs: { title: '资金明细', load: () => import('../pages/records/YebBalanceLogs') },
  TraceOrderRecord: { title: '追号记录', load: () => import('../pages/records/TraceOrderRecord') },
  UserReportIndex: { title: '个人报表', load: () => import('../pages/reports/UserReportIndex') },
  FriendIndex: { title: '推荐好友', load: () => import('../pages/agent/FriendIndex') },
  FriendAddUser: { title: '帮助好友开户', load: () => import('../pages/agent/FriendAddUser') },
  FriendUsers: { title: '我的好友列表', load: () => import('../pages/agent/FriendUsers') },
  FriendBrokerageLog: {
    title: '推荐礼金明细',
    load: () => import('../pages/agent/FriendBrokerageLog'),
  },
  FriendOrderIndex: {
    title: '好友投注明细',
    load: () => import('../pages/agent/FriendOrderIndex'),
  },
};

const afterBetting = ['AutoBuyCart'] as const;

/** Pages that are one tap away from another. They load in this order while the phone is idle. */
export const nextPages: Readonly<Partial<Record<PageName, readonly FetchedPage[]>>> = {
  MainApp: [
    // With most of the code of all betting pages.
    'SSC',
    'GameCenter',
    'MyIndex',
    'Login',
    'ChatIndex',
    'K3',
    'PK10',
    'HK6',
    'B11x5',
    'FC3D',
    'B28',
    'ArenaHub',
    'Register',
    'RegisterTrial',
    'ActivitieIndex',
    'NoticeDetail',
    'MyOrderIndex',
    'ThirdGameWebViewPage',
  ],
  SSC: afterBetting,
  K3: afterBetting,
  PK10: afterBetting,
  HK6: afterBetting,
  B11x5: afterBetting,
  FC3D: afterBetting,
  B28: afterBetting,
  AutoBuyCart: ['AutoTrace'],
  MyIndex: [
    'MySettings',
    'VipDetail',
    'YebMain',
    'MyOrderIndex',
    'TraceOrderRecord',
    'BalanceMore',
    'BalanceRecordLogs',
    'MessageRecord',
    'UserReportIndex',
    'FriendIndex',
  ],
  FriendIndex: ['FriendUsers', 'FriendOrderIndex', 'FriendBrokerageLog', 'FriendAddUser'],
  MyOrderIndex: ['LotteryOrderDetail', 'RedPacketDetail'],
  MessageRecord: ['MessageDetail'],
  MySettings: [
    'UpdatePassword',
    'UpdateWithdrawPassword',
    'DynamicCaptchaSettings',
    'LoginRecords',
    'BindPhone',
    'About',
  ],
  ChatIndex: ['ChatWindow', 'ApplyFriend', 'ApplyGroup', 'SetChatUserInfo'],
  ChatWindow: [
    'SelectAtGroupUser',
    'ChatShareSelect',
    'CreateRedPacket',
    'TransferMoney',
    'ShowTransferMoney',
    'GroupSetting',
  ],
  GroupSetting: [
    'TextEditWidget',
    'GroupSelectAvatar',
    'SetGroupNotice',
    'InviteFriendToGroup',
    'SetGroupAdmin',
    'TransferGroupOwner',
    'RedPacketMoneyRangeSet',
  ],
  ApplyFriend: ['ChatUserInfoDetail', 'TextEditWidget'],
  ApplyGroup: ['ChatGroupInfoDetail', 'CreateGroup'],
  SetChatUserInfo: ['UserSelectAvatar', 'TextEditWidget', 'EditChatAccountRemind'],
  OpenIndex: ['RecordDetail', 'TrendIndex'],
  Register: ['WebViewPage'],
  YebMain: ['TransferIn', 'TransferOut'],
};
