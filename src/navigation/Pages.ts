import type { PrepareOrder } from '../domain/bets/PrepareOrder';
import type { ChatGroupInfo } from '../domain/chat/ChatGroupInfo';
import type { ChatTransferMoney } from '../domain/chat/ChatTransferMoney';
import type { ChatUserInfo } from '../domain/chat/ChatUserInfo';
import type { Conversation } from '../domain/chat/Conversation';
import type { GroupPacketRanges } from '../domain/chat/GroupPacketRanges';
import type { RedPacketRecord } from '../domain/chat/RedPacketRecord';
import type { LotteryInfo } from '../domain/lottery/LotteryInfo';
import type { LotteryOrder } from '../domain/orders/LotteryOrder';
import type { GameSource } from '../domain/providers/GameSource';
import type { ProviderName } from '../domain/providers/providers';

interface Page<Args extends object = object, Result = undefined> {
  readonly args: Args;
  readonly result: Result;
}

/** The arguments of a page in a tab of the main screen. */
export interface TabArgs {
  /** Selects another tab. */
  readonly goMainAppIndex: (tab: number) => void;
}
type TabPage = Page<TabArgs>;
/** Closes with the name of the selected picture, or with the current one if the user cancels. */
type AvatarPage = Page<{ readonly current: string | undefined }, string | undefined>;
type GroupPage<Result = undefined> = Page<{ readonly group: ChatGroupInfo }, Result>;
type LotteryPage = Page<{ readonly lottery: LotteryInfo }>;

/** The arguments and the result of every page. */
export interface Pages {
  MainApp: Page<{ readonly index?: number }>;
  TrialLimitErrorPage: Page<{ readonly typeCode: number }>;
  GameCenter: TabPage;
  ArenaHub: TabPage;
  ChatIndex: TabPage;
  MyIndex: TabPage;
  WebViewPage: Page<{ readonly title: string; readonly path: string }>;

  /* home */
  ActivitieIndex: Page;
  NoticeDetail: Page;

  /* betting: one page for each family of lotteries */
  SSC: LotteryPage;
  B11x5: LotteryPage;
  HK6: LotteryPage;
  FC3D: LotteryPage;
  K3: LotteryPage;
  PK10: LotteryPage;
  B28: LotteryPage;
  AutoBuyCart: LotteryPage;
  AutoTrace: Page<{ readonly prepareOrder: PrepareOrder }>;
  MyOrderIndex: Page;

  /* games of outside providers */
  ThirdGameWebViewPage: Page<{
    readonly provider: ProviderName;
    readonly source: GameSource;
    /** Requests the game again: its first address may work only once. */
    readonly renewSource: () => Promise<GameSource>;
    /** Whether the system bars stay visible during the game. */
    readonly showSystemUiOverlay: boolean;
  }>;

  /* draws and streaks */
  OpenIndex: Page;
  AutoLongDragon: Page;
  RecordDetail: LotteryPage;
  TrendIndex: LotteryPage;

  /* chat */
  /** A conversation with a friend or in a group. `title` shows once that friend or group has been deleted. */
  ChatWindow: Page<Conversation & { readonly title: string }>;
  ApplyFriend: Page;
  ApplyGroup: Page;
  ChatGroupInfoDetail: GroupPage;
  ChatUserInfoDetail: Page<{ readonly user: ChatUserInfo }>;
  CreateGroup: Page;
  EditChatAccountRemind: Page;
  GroupSelectAvatar: AvatarPage;
  GroupSetting: Page<{ readonly groupId: string }>;
  InviteFriendToGroup: GroupPage;
  /** Closes with all amounts, where null means unchanged, or with undefined if the user cancels. */
  RedPacketMoneyRangeSet: GroupPage<GroupPacketRanges | undefined>;
  SetGroupAdmin: GroupPage;
  SetGroupNotice: GroupPage;
  /** Closes with the new owner's chat id after a transfer. */
  TransferGroupOwner: GroupPage<string | undefined>;
  SetChatUserInfo: Page;
  UserSelectAvatar: AvatarPage;
  /** Closes with the new text, or with undefined if it hasn't changed. */
  TextEditWidget: Page<
    {
      readonly title: string;
      readonly text: string;
      readonly hint?: string;
      readonly lines?: number;
      readonly maxLength?: number;
      /** Returns false to keep the page open, and shows the reason. */
      readonly canSave?: () => boolean;
    },
    string | undefined
  >;
  /** Closes with the selected member. */
  SelectAtGroupUser: Page<
    { readonly groupId: string },
    { readonly text: string; readonly chatId: string }
  >;
  /** Closes with the number of conversations that received the message. */
  ChatShareSelect: Page<
    { readonly title: string; readonly messageType: string; readonly messageContent: string },
    number | undefined
  >;
  CreateRedPacket: Page<Conversation>;
  RedPacketRule: Page;
  QuickRedPacketSetting: Page;
  TransferMoney: Page<{ readonly toChatId: string }>;
  /** A transfer, and the id of its message. */
  ShowTransferMoney: Page<{ readonly transferMoney: ChatTransferMoney; readonly uuid: string }>;
  TransferMoneyToFriend: Page;
  YesterdayWinRanking: Page;

  /* account */
  Login: Page;
  Register: Page<object, true>;
  RegisterTrial: Page;
  UpdatePassword: Page;
  UpdateWithdrawPassword: Page;
  DynamicCaptchaSettings: Page;
  BindPhone: Page;
  LoginRecords: Page;
  MySettings: Page;
  About: Page;
  VipDetail: Page;
  VipTodayDetail: Page;
  MessageRecord: Page;
  /** Closes with true if the message has loaded. */
  MessageDetail: Page<{ readonly id: string }, boolean>;

  /* balance */
  BalanceMore: Page;
  BalanceRecordLogs: Page;
  YebMain: Page;
  TransferIn: Page;
  TransferOut: Page;
  YebBalanceLogs: Page;

  /* records and reports */
  LotteryOrderDetail: Page<{ readonly order: LotteryOrder }>;
  RedPacketDetail: Page<{ readonly packet: RedPacketRecord }>;
  TraceOrderRecord: Page;
  UserReportIndex: Page;

  /* agent: both lists begin with the first of the month unless they get a day */
  FriendIndex: Page;
  FriendAddUser: Page<{ readonly url: string; readonly registerCopyText: string }>;
  FriendUsers: Page<{ readonly startDate?: string | undefined }>;
  FriendBrokerageLog: Page<{
    readonly list: 'logs' | 'history';
    readonly startDate?: string | undefined;
  }>;
  FriendOrderIndex: Page;
}

export type PageName = keyof Pages;
export type PageArgs<N extends PageName> = Pages[N]['args'];
export type PageResult<N extends PageName> = Pages[N]['result'];
