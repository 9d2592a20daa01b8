import type { LotteryInfo } from '../domain/lottery/LotteryInfo';

interface Page<Args extends object = object, Result = undefined> {
  readonly args: Args;
  readonly result: Result;
}

type LotteryPage = Page<{ readonly lottery: LotteryInfo }>;

/** Every page of the client by name: what it takes and what it closes with. */
export interface Pages {
  MainApp: Page<{ readonly index?: number }>;
  TrialLimitErrorPage: Page<{ readonly typeCode: number }>;
  WebViewPage: Page<{ readonly title: string; readonly path: string }>;

  /* betting: one page for each family of lotteries */
  SSC: LotteryPage;
  B11x5: LotteryPage;
  HK6: LotteryPage;
  FC3D: LotteryPage;
  K3: LotteryPage;
  PK10: LotteryPage;
  B28: LotteryPage;

  /* draws and streaks */
  OpenIndex: Page;
  AutoLongDragon: Page;

  /* chat */
  YesterdayWinRanking: Page;

  /* account */
  Login: Page;
  Register: Page<object, true>;
  RegisterTrial: Page;
  UpdatePassword: Page;
  UpdateWithdrawPassword: Page;
  DynamicCaptchaSettings: Page;
  VipTodayDetail: Page;
}

export type PageName = keyof Pages;
export type PageArgs<N extends PageName> = Pages[N]['args'];
export type PageResult<N extends PageName> = Pages[N]['result'];
