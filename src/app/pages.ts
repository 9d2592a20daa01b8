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
  WebViewPage: loadUnbuilt,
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
  Login: () => import('../pages/account/Login').then((file) => file.Login),
  Register: () => import('../pages/account/Register').then((file) => file.Register),
  RegisterTrial: () => import('../pages/account/RegisterTrial').then((file) => file.RegisterTrial),
  UpdatePassword: loadUnbuilt,
  UpdateWithdrawPassword: loadUnbuilt,
  DynamicCaptchaSettings: loadUnbuilt,
  VipTodayDetail: loadUnbuilt,
};
