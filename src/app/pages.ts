import type { LotteryInfo } from '../domain/lottery/LotteryInfo';
import { PlayModeData } from '../domain/playmodes/PlayModeData';
import type { PageName } from '../navigation/Pages';
import type { FetchedPage, PageTable } from './pageLoader';

/** The betting page of a family of lotteries. Its catalogue loads with it. */
const betting = (loadCatalogue: () => Promise<unknown>) => ({
  title: ({ lottery }: { readonly lottery: LotteryInfo }) => lottery.name,
  async load() {
    const [file] = await Promise.all([import('../pages/betting/BettingPage'), loadCatalogue()]);
    return file.BettingPage;
  },
});

/** The title and the code of every page. */
export const pages: PageTable = {
  MyIndex: {
    title: '用户中心',
    load: () => import('../pages/account/MyIndex').then((file) => file.MyIndex),
  },
  GameCenter: {
    title: '游戏大厅',
    load: () => import('../pages/home/GameCenter').then((file) => file.GameCenter),
  },
  SSC: betting(PlayModeData.SSC.load),
  B11x5: betting(PlayModeData.B11x5.load),
  HK6: betting(PlayModeData.HK6.load),
  FC3D: betting(PlayModeData.FC3D.load),
  K3: betting(PlayModeData.K3.load),
  PK10: betting(PlayModeData.PK10.load),
  B28: betting(PlayModeData.B28.load),
  AutoBuyCart: {
    title: ({ lottery }) => lottery.name,
    load: () => import('../pages/cart/AutoBuyCart').then((file) => file.AutoBuyCart),
  },
  AutoTrace: {
    title: '追号',
    load: () => import('../pages/trace/AutoTrace').then((file) => file.AutoTrace),
  },
  Login: {
    title: '用户登录',
    load: () => import('../pages/account/Login').then((file) => file.Login),
  },
  Register: {
    title: '用户注册',
    load: () => import('../pages/account/Register').then((file) => file.Register),
  },
  RegisterTrial: {
    title: '试玩登录',
    load: () => import('../pages/account/RegisterTrial').then((file) => file.RegisterTrial),
  },

  ThirdGameWebViewPage: {
    title: '',
    isFullScreen: true,
    load: () =>
      import('../pages/providers/ThirdGameWebViewPage').then((file) => file.ThirdGameWebViewPage),
  },
  ArenaHub: {
    title: '竞技汇',
    load: () => import('../pages/providers/lobby/ArenaHub').then((file) => file.ArenaHub),
  },
  ChatIndex: {
    title: '在线汀语',
    load: () => import('../pages/chat/ChatIndex').then((file) => file.ChatIndex),
  },
  MyOrderIndex: {
    title: '投注记录',
    load: () => import('../pages/records/MyOrderIndex').then((file) => file.MyOrderIndex),
  },
  LotteryOrderDetail: {
    title: '投注详情',
    load: () =>
      import('../pages/records/LotteryOrderDetail').then((file) => file.LotteryOrderDetail),
  },
  RedPacketDetail: {
    title: '红包详情',
    load: () =>
      import('../pages/records/games/RedPacketDetail').then((file) => file.RedPacketDetail),
  },
  OpenIndex: {
    title: '开奖大厅',
    load: () => import('../pages/draws/OpenIndex').then((file) => file.OpenIndex),
  },
  AutoLongDragon: {
    title: '长龙统计',
    load: () => import('../pages/streaks/AutoLongDragon').then((file) => file.AutoLongDragon),
  },
  RecordDetail: {
    title: ({ lottery }) => lottery.name,
    load: () => import('../pages/draws/RecordDetail').then((file) => file.RecordDetail),
  },
  TrendIndex: {
    title: ({ lottery }) => lottery.name,
    load: () => import('../pages/draws/TrendIndex').then((file) => file.TrendIndex),
  },
  ActivitieIndex: {
    title: '最新活动',
    load: () => import('../pages/home/ActivitieIndex').then((file) => file.ActivitieIndex),
  },
  NoticeDetail: {
    title: '最新活动',
    load: () => import('../pages/home/NoticeDetail').then((file) => file.NoticeDetail),
  },
  WebViewPage: {
    title: ({ title }) => title,
    load: () => import('../ui/web/WebViewPage').then((file) => file.WebViewPage),
  },
  MySettings: {
    title: '更多设置',
    load: () => import('../pages/account/MySettings').then((file) => file.MySettings),
  },
  UpdatePassword: {
    title: '修改登录密码',
    load: () => import('../pages/account/UpdatePassword').then((file) => file.UpdatePassword),
  },
  UpdateWithdrawPassword: {
    title: '修改提款密码',
    load: () =>
      import('../pages/account/UpdateWithdrawPassword').then((file) => file.UpdateWithdrawPassword),
  },
  DynamicCaptchaSettings: {
    title: '绑定动态验证码',
    load: () =>
      import('../pages/account/DynamicCaptchaSettings').then((file) => file.DynamicCaptchaSettings),
  },
  LoginRecords: {
    title: '登录记录',
    load: () => import('../pages/account/LoginRecords').then((file) => file.LoginRecords),
  },
  BindPhone: {
    title: '登记手机号',
    load: () => import('../pages/account/BindPhone').then((file) => file.BindPhone),
  },
  About: {
    title: '关于我们',
    load: () => import('../pages/account/About').then((file) => file.About),
  },
  ChatWindow: {
    title: ({ title }) => title,
    load: () => import('../pages/chat/conversation/ChatWindow').then((file) => file.ChatWindow),
  },
  ApplyFriend: {
    title: '添加好友',
    load: () => import('../pages/chat/contacts/ApplyFriend').then((file) => file.ApplyFriend),
  },
  ApplyGroup: {
    title: '加入群组',
    load: () => import('../pages/chat/contacts/ApplyGroup').then((file) => file.ApplyGroup),
  },
  ChatGroupInfoDetail: {
    title: ({ group }) => group.name ?? '群组详情',
    load: () =>
      import('../pages/chat/groups/ChatGroupInfoDetail').then((file) => file.ChatGroupInfoDetail),
  },
  ChatUserInfoDetail: {
    title: '用户详情',
    load: () =>
      import('../pages/chat/contacts/ChatUserInfoDetail').then((file) => file.ChatUserInfoDetail),
  },
  CreateGroup: {
    title: '创建群组',
    load: () => import('../pages/chat/groups/CreateGroup').then((file) => file.CreateGroup),
  },
  EditChatAccountRemind: {
    title: '编辑汀语账号',
    load: () =>
      import('../pages/chat/contacts/EditChatAccountRemind').then(
        (file) => file.EditChatAccountRemind,
      ),
  },
  GroupSelectAvatar: {
    title: '群组头像',
    load: () =>
      import('../pages/chat/contacts/GroupSelectAvatar').then((file) => file.GroupSelectAvatar),
  },
  GroupSetting: {
    title: '群组设置',
    load: () => import('../pages/chat/groups/GroupSetting').then((file) => file.GroupSetting),
  },
  InviteFriendToGroup: {
    title: '邀请入群',
    load: () =>
      import('../pages/chat/groups/InviteFriendToGroup').then((file) => file.InviteFriendToGroup),
  },
  RedPacketMoneyRangeSet: {
    title: '红包发送金额设定',
    load: () =>
      import('../pages/chat/groups/RedPacketMoneyRangeSet').then(
        (file) => file.RedPacketMoneyRangeSet,
      ),
  },
  SetGroupAdmin: {
    title: '设置群管理员',
    load: () => import('../pages/chat/groups/SetGroupAdmin').then((file) => file.SetGroupAdmin),
  },
  SetGroupNotice: {
    title: '设置群公告',
    load: () => import('../pages/chat/groups/SetGroupNotice').then((file) => file.SetGroupNotice),
  },
  TransferGroupOwner: {
    title: '转让群',
    load: () =>
      import('../pages/chat/groups/TransferGroupOwner').then((file) => file.TransferGroupOwner),
  },
  SetChatUserInfo: {
    title: '编辑个人信息',
    load: () =>
      import('../pages/chat/contacts/SetChatUserInfo').then((file) => file.SetChatUserInfo),
  },
  UserSelectAvatar: {
    title: '修改头像',
    load: () =>
      import('../pages/chat/contacts/UserSelectAvatar').then((file) => file.UserSelectAvatar),
  },
  TextEditWidget: {
    title: ({ title }) => title,
    load: () => import('../pages/chat/TextEditWidget').then((file) => file.TextEditWidget),
  },
  TrialLimitErrorPage: {
    title: '系统提示',
    load: () => import('./TrialLimitErrorPage').then((file) => file.TrialLimitErrorPage),
  },
  SelectAtGroupUser: {
    title: '选择提醒的人',
    load: () =>
      import('../pages/chat/input/SelectAtGroupUser').then((file) => file.SelectAtGroupUser),
  },
  ChatShareSelect: {
    title: ({ title }) => title,
    load: () => import('../pages/chat/share/ChatShareSelect').then((file) => file.ChatShareSelect),
  },
  CreateRedPacket: {
    title: '创建红包',
    load: () => import('../pages/redpacket/CreateRedPacket').then((file) => file.CreateRedPacket),
  },
  RedPacketRule: {
    title: '玩法规则',
    load: () => import('../pages/redpacket/RedPacketRule').then((file) => file.RedPacketRule),
  },
  QuickRedPacketSetting: {
    title: '发包快捷设置',
    load: () =>
      import('../pages/redpacket/QuickRedPacketSetting').then((file) => file.QuickRedPacketSetting),
  },
  TransferMoney: {
    title: '转账',
    load: () => import('../pages/redpacket/TransferMoney').then((file) => file.TransferMoney),
  },
  ShowTransferMoney: {
    title: '转账详情',
    load: () =>
      import('../pages/redpacket/ShowTransferMoney').then((file) => file.ShowTransferMoney),
  },
  TransferMoneyToFriend: {
    title: '好友转账',
    load: () =>
      import('../pages/redpacket/TransferMoneyToFriend').then((file) => file.TransferMoneyToFriend),
  },
  YesterdayWinRanking: {
    title: '盈利排行榜',
    load: () =>
      import('../pages/chat/contacts/YesterdayWinRanking').then((file) => file.YesterdayWinRanking),
  },
  VipDetail: {
    title: '我的VIP',
    load: () => import('../pages/account/VipDetail').then((file) => file.VipDetail),
  },
  VipTodayDetail: {
    title: '每日加奖',
    load: () => import('../pages/account/VipTodayDetail').then((file) => file.VipTodayDetail),
  },
  MessageRecord: {
    title: '个人消息',
    load: () => import('../pages/records/MessageRecord').then((file) => file.MessageRecord),
  },
  MessageDetail: {
    title: '消息详情',
    load: () => import('../pages/records/MessageDetail').then((file) => file.MessageDetail),
  },
  BalanceMore: {
    title: '账户明细',
    load: () => import('../pages/providers/BalanceMore').then((file) => file.BalanceMore),
  },
  BalanceRecordLogs: {
    title: '账户明细',
    load: () => import('../pages/records/BalanceRecordLogs').then((file) => file.BalanceRecordLogs),
  },
  YebMain: {
    title: '余额宝',
    load: () => import('../pages/balance/YebMain').then((file) => file.YebMain),
  },
  TransferIn: {
    title: '转入余额宝',
    load: () => import('../pages/balance/TransferIn').then((file) => file.TransferIn),
  },
  TransferOut: {
    title: '转出余额宝',
    load: () => import('../pages/balance/TransferOut').then((file) => file.TransferOut),
  },
  YebBalanceLogs: {
    title: '资金明细',
    load: () => import('../pages/records/YebBalanceLogs').then((file) => file.YebBalanceLogs),
  },
  TraceOrderRecord: {
    title: '追号记录',
    load: () => import('../pages/records/TraceOrderRecord').then((file) => file.TraceOrderRecord),
  },
  UserReportIndex: {
    title: '个人报表',
    load: () => import('../pages/reports/UserReportIndex').then((file) => file.UserReportIndex),
  },
  FriendIndex: {
    title: '推荐好友',
    load: () => import('../pages/agent/FriendIndex').then((file) => file.FriendIndex),
  },
  FriendAddUser: {
    title: '帮助好友开户',
    load: () => import('../pages/agent/FriendAddUser').then((file) => file.FriendAddUser),
  },
  FriendUsers: {
    title: '我的好友列表',
    load: () => import('../pages/agent/FriendUsers').then((file) => file.FriendUsers),
  },
  FriendBrokerageLog: {
    title: '推荐礼金明细',
    load: () => import('../pages/agent/FriendBrokerageLog').then((file) => file.FriendBrokerageLog),
  },
  FriendOrderIndex: {
    title: '好友投注明细',
    load: () => import('../pages/agent/FriendOrderIndex').then((file) => file.FriendOrderIndex),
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
