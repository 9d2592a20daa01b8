/*
 * Ties every page name to the conditions for opening it, as plain data that checks nothing by
 * itself. The code that opens a page has to look up the entry and act on its flags. Nearly all
 * entries share one of four rule objects, so changing one of those changes every page that uses
 * it. Because the table is a Record over PageName, a page without a rule here fails to compile,
 * and so does a rule for an unknown name.
 */
import type { PageName } from './Pages';

/** Who may open a page. */
export interface PageAccess {
  /** The page needs a login. */
  readonly needAuth?: boolean;
  /** Closed to restricted accounts, which includes trial accounts. */
  readonly promoterLimit?: boolean;
  /** Closed to trial accounts. */
  readonly trialLimit?: boolean;
}

/**
 * Sets no flag, so a lookup gives undefined for each of them, which has to be read as "no limit".
 */
const everybody = {};
const login = { needAuth: true };
/**
 * Trial accounts count as restricted, so promoterLimit alone already closes these pages to them.
 */
const members = { needAuth: true, promoterLimit: true };
/**
 * Looser than `members`: a restricted account that isn't a trial account can still open these
 * pages, since only trialLimit is set.
 */
const chatMembers = { needAuth: true, trialLimit: true };

/** The access rule of every page. An opener passes its own rule only where that differs. */
export const pageAccess: Readonly<Record<PageName, PageAccess>> = {
  MainApp: everybody,
  TrialLimitErrorPage: everybody,
  GameCenter: everybody,
  ArenaHub: everybody,
  ChatIndex: chatMembers,
  MyIndex: login,
  WebViewPage: everybody,

  /* home */
  ActivitieIndex: everybody,
  NoticeDetail: everybody,

  /* betting */
  SSC: everybody,
  B11x5: everybody,
  HK6: everybody,
  FC3D: everybody,
  K3: everybody,
  PK10: everybody,
  B28: everybody,
  AutoBuyCart: everybody,
  AutoTrace: everybody,
  MyOrderIndex: login,

  /* games of outside providers */
  ThirdGameWebViewPage: members,

  /* draws and streaks */
  OpenIndex: everybody,
  AutoLongDragon: everybody,
  RecordDetail: everybody,
  TrendIndex: everybody,

  /* chat */
  ChatWindow: chatMembers,
  ApplyFriend: chatMembers,
  ApplyGroup: chatMembers,
  ChatGroupInfoDetail: chatMembers,
  ChatUserInfoDetail: chatMembers,
  CreateGroup: chatMembers,
  EditChatAccountRemind: chatMembers,
  GroupSelectAvatar: chatMembers,
  GroupSetting: chatMembers,
  InviteFriendToGroup: chatMembers,
  RedPacketMoneyRangeSet: chatMembers,
  SetGroupAdmin: chatMembers,
  SetGroupNotice: chatMembers,
  TransferGroupOwner: chatMembers,
  SetChatUserInfo: chatMembers,
  UserSelectAvatar: chatMembers,
  TextEditWidget: login,
  SelectAtGroupUser: chatMembers,
  ChatShareSelect: chatMembers,
  CreateRedPacket: members,
  RedPacketRule: login,
  QuickRedPacketSetting: members,
  TransferMoney: members,
  ShowTransferMoney: login,
  TransferMoneyToFriend: members,
  YesterdayWinRanking: everybody,

  /* account */
  Login: everybody,
  Register: everybody,
  RegisterTrial: everybody,
  UpdatePassword: members,
  UpdateWithdrawPassword: members,
  DynamicCaptchaSettings: members,
  BindPhone: login,
  LoginRecords: login,
  MySettings: login,
  About: everybody,
  VipDetail: members,
  VipTodayDetail: members,
  MessageRecord: login,
  MessageDetail: login,

  /* balance */
  BalanceMore: login,
  BalanceRecordLogs: members,
  YebMain: { ...members, trialLimit: true },
  TransferIn: members,
  TransferOut: members,
  YebBalanceLogs: members,

  /* records and reports */
  LotteryOrderDetail: login,
  RedPacketDetail: login,
  TraceOrderRecord: login,
  UserReportIndex: members,

  /* agent */
  FriendIndex: chatMembers,
  FriendAddUser: members,
  FriendUsers: members,
  FriendBrokerageLog: members,
  FriendOrderIndex: members,
};
