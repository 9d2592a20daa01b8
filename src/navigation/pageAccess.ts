import type { PageName } from './Pages';

/** Who may open a page. */
export interface PageAccess {
  /** The page needs a login. */
  readonly needAuth?: boolean;
  /** Closed to restricted accounts. */
  readonly promoterLimit?: boolean;
  /** Closed to trial accounts. */
  readonly trialLimit?: boolean;
}

const login = { needAuth: true };
const members = { needAuth: true, promoterLimit: true };
const chatMembers = { needAuth: true, trialLimit: true };

/** The access rule of each page that not everybody may open. An opener names another one only where it differs. */
export const pageAccess: Readonly<Partial<Record<PageName, PageAccess>>> = {
  MyOrderIndex: login,
  ThirdGameWebViewPage: members,
  LotteryOrderDetail: login,
  RedPacketDetail: login,
  UpdatePassword: members,
  UpdateWithdrawPassword: members,
  DynamicCaptchaSettings: members,
  MySettings: login,
  VipDetail: members,
  VipTodayDetail: members,
  MessageRecord: login,
  MessageDetail: login,
  BalanceMore: login,
  BalanceRecordLogs: members,
  YebMain: { ...members, trialLimit: true },
  TransferIn: members,
  TransferOut: members,
  YebBalanceLogs: members,
  SelectAtGroupUser: chatMembers,
  ChatShareSelect: login,
  CreateRedPacket: members,
  RedPacketRule: login,
  QuickRedPacketSetting: members,
  TransferMoney: members,
  ShowTransferMoney: login,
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
  TransferMoneyToFriend: members,
  ChatWindow: { needAuth: true, trialLimit: true },
  TraceOrderRecord: login,
  UserReportIndex: members,
  FriendIndex: { needAuth: true, trialLimit: true },
  FriendAddUser: members,
  FriendUsers: members,
  FriendBrokerageLog: members,
  FriendOrderIndex: members,
};
