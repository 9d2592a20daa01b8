import { HomeIndex } from '../pages/home/HomeIndex';
import { MainApp } from './main/MainApp';
import type { PageTable } from './pageLoader';

const loadUnbuilt = () => import('./UnbuiltPage').then((file) => file.UnbuiltPage);
const loadUnbuiltTab = () => import('./UnbuiltPage').then((file) => file.UnbuiltTab);

const loadBetting = () => import('../pages/betting/BettingPage').then((file) => file.BettingPage);

/** Where each page stands. The first screen comes with the client, any other page when it is first opened. */
export const pages: PageTable = {
  MainApp: async () => MainApp,
  TrialLimitErrorPage: () =>
    import('./TrialLimitErrorPage').then((file) => file.TrialLimitErrorPage),
  WebViewPage: () => import('../ui/web/WebViewPage').then((file) => file.WebViewPage),

  // A tab or a page that isn't built yet is one line here; the line of its file takes its place.
  HomeIndex: async () => HomeIndex,
  GameCenter: () => import('../pages/home/GameCenter').then((file) => file.GameCenter),
  ArenaHub: loadUnbuiltTab,
  ChatIndex: loadUnbuiltTab,
  MyIndex: () => import('../pages/account/MyIndex').then((file) => file.MyIndex),
  ActivitieIndex: () => import('../pages/home/ActivitieIndex').then((file) => file.ActivitieIndex),
  NoticeDetail: () => import('../pages/home/NoticeDetail').then((file) => file.NoticeDetail),
  SSC: loadBetting,
  B11x5: loadBetting,
  HK6: loadBetting,
  FC3D: loadBetting,
  K3: loadBetting,
  PK10: loadBetting,
  B28: loadBetting,
  AutoBuyCart: loadUnbuilt,
  MyOrderIndex: loadUnbuilt,
  OpenIndex: loadUnbuilt,
  AutoLongDragon: loadUnbuilt,
  RecordDetail: loadUnbuilt,
  TrendIndex: loadUnbuilt,
  TextEditWidget: () => import('../pages/chat/TextEditWidget').then((file) => file.TextEditWidget),
  TransferMoneyToFriend: loadUnbuilt,
  YesterdayWinRanking: loadUnbuilt,
  Login: () => import('../pages/account/Login').then((file) => file.Login),
  Register: () => import('../pages/account/Register').then((file) => file.Register),
  RegisterTrial: () => import('../pages/account/RegisterTrial').then((file) => file.RegisterTrial),
  UpdatePassword: () =>
    import('../pages/account/UpdatePassword').then((file) => file.UpdatePassword),
  UpdateWithdrawPassword: () =>
    import('../pages/account/UpdateWithdrawPassword').then((file) => file.UpdateWithdrawPassword),
  DynamicCaptchaSettings: () =>
    import('../pages/account/DynamicCaptchaSettings').then((file) => file.DynamicCaptchaSettings),
  BindPhone: () => import('../pages/account/BindPhone').then((file) => file.BindPhone),
  LoginRecords: () => import('../pages/account/LoginRecords').then((file) => file.LoginRecords),
  MySettings: () => import('../pages/account/MySettings').then((file) => file.MySettings),
  About: () => import('../pages/account/About').then((file) => file.About),
  VipDetail: loadUnbuilt,
  VipTodayDetail: loadUnbuilt,
  MessageRecord: loadUnbuilt,
  BalanceMore: loadUnbuilt,
  BalanceRecordLogs: loadUnbuilt,
  YebMain: loadUnbuilt,
  TraceOrderRecord: loadUnbuilt,
  UserReportIndex: loadUnbuilt,
  FriendIndex: loadUnbuilt,
};
