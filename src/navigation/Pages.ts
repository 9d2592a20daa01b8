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

  /* betting */
  SSC: LotteryPage;
  B11x5: LotteryPage;
  HK6: LotteryPage;
  FC3D: LotteryPage;
  K3: LotteryPage;
  PK10: LotteryPage;
  B28: LotteryPage;

  /* account */
  Login: Page;
}

export type PageName = keyof Pages;
export type PageArgs<N extends PageName> = Pages[N]['args'];
export type PageResult<N extends PageName> = Pages[N]['result'];
