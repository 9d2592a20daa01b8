import type { ComponentType } from 'react';
import type { PageArgs, PageName } from '../navigation/Pages';

type LoadPage<N extends PageName> = () => Promise<ComponentType<PageArgs<N>>>;

const loadUnbuilt = () => import('./UnbuiltPage').then((file) => file.UnbuiltPage);

/** Where each page stands. A page is loaded when it is first opened. */
export const pages: { readonly [N in PageName]: LoadPage<N> } = {
  MainApp: () => import('./main/MainApp').then((file) => file.MainApp),
  TrialLimitErrorPage: () =>
    import('./TrialLimitErrorPage').then((file) => file.TrialLimitErrorPage),

  // A page that isn't built yet is one line here; the line of its file takes its place.
  SSC: loadUnbuilt,
  B11x5: loadUnbuilt,
  HK6: loadUnbuilt,
  FC3D: loadUnbuilt,
  K3: loadUnbuilt,
  PK10: loadUnbuilt,
  B28: loadUnbuilt,
  OpenIndex: loadUnbuilt,
  AutoLongDragon: loadUnbuilt,
  YesterdayWinRanking: loadUnbuilt,
  Login: loadUnbuilt,
  UpdatePassword: loadUnbuilt,
  UpdateWithdrawPassword: loadUnbuilt,
  DynamicCaptchaSettings: loadUnbuilt,
  VipTodayDetail: loadUnbuilt,
};
