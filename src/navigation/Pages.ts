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

/** What a page within a tab of the main screen gets. */
export interface TabArgs {
  /** Moves the screen to another tab. */
  readonly goMainAppIndex: (tab: number) => void;
}
type TabPage = Page<TabArgs>;
/** Lets the user choose a built-in picture, and closes with its name; with the current one when they change their mind. */
type AvatarPage = Page<{ readonly current: string | undefined }, string | undefined>;
type GroupPage<Result = undefined> = Page<{ readonly group: ChatGroupInfo }, Result>;
type LotteryPage = Page<{ readonly lottery: LotteryInfo }>;

/** Every page of the client by name: what it takes and what it closes with. */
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
    /** Whether the system's bars stay around the game. */
    readonly showSystemUiOverlay: boolean;
  }>;

  /* draws and streaks */
  OpenIndex: Page;
  AutoLongDragon: Page;
  RecordDetail: LotteryPage;
  TrendIndex: LotteryPage;

  /* chat */
  /** The conversation with a friend or in a group; `title` is for the time when that one has gone. */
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
  /** Closes with all amounts, of which null wasn't changed, or with nothing when the user leaves it. */
  RedPacketMoneyRangeSet: GroupPage<GroupPacketRanges | undefined>;
  SetGroupAdmin: GroupPage;
  SetGroupNotice: GroupPage;
  /** Closes with the new owner's chat id when the group has been handed over. */
  TransferGroupOwner: GroupPage<string | undefined>;
  SetChatUserInfo: Page;
  UserSelectAvatar: AvatarPage;
  /** Closes with the new text, or with nothing when it is as before. */
  TextEditWidget: Page<
    {
      readonly title: string;
      readonly text: string;
      readonly hint?: string;
      readonly lines?: number;
      readonly maxLength?: number;
      /** False keeps the page open, with what was typed; it also tells why. */
      readonly canSave?: () => boolean;
    },
    string | undefined
  >;
  /** Closes with whom to mention. */
  SelectAtGroupUser: Page<
    { readonly groupId: string },
    { readonly text: string; readonly chatId: string }
  >;
  /** Closes with how many conversations the message went to. */
  ChatShareSelect: Page<
    { readonly title: string; readonly messageType: string; readonly messageContent: string },
    number | undefined
  >;
  /** Makes a red packet for the conversation. */
  CreateRedPacket: Page<Conversation>;
  RedPacketRule: Page;
  QuickRedPacketSetting: Page;
  /** The friend is known by the chat id. */
  TransferMoney: Page<{ readonly toChatId: string }>;
  /** The transfer that a message carries; the message is known by its id. */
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
  /** Closes with whether the message could be read. */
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
