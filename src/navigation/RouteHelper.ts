import { isRestrictedAccount, isTrialAccount } from '../domain/account/accountType';
import { store } from '../store/store';
import type { PageArgs, PageName, PageResult } from './Pages';
import { type PageAccess, pageAccess } from './pageAccess';
import { type Placement, pageStack } from './pageStack';

/** The placement of a page, and access rules that replace its own. */
export interface RouteFlags extends PageAccess {
  readonly replaceCurrent?: boolean;
}

type Rest<N extends PageName> =
  object extends PageArgs<N>
    ? [args?: PageArgs<N>, flags?: RouteFlags]
    : [args: PageArgs<N>, flags?: RouteFlags];

/** A page that opens another one of the same name is replaced by it. */
const choosePlacement = (name: PageName, flags: RouteFlags): Placement => {
  if (name === 'MainApp') return 'replaceRoot';
  const isSameKind = pageStack.getPages().at(-1)?.name === name;
  return flags.replaceCurrent || isSameKind ? 'replaceCurrent' : 'onTop';
};

export const RouteHelper = {
  /**
   * Opens a page and returns what it closes with. A user who may not open it sees the login page or a notice instead;
   * the page doesn't open later.
   */
  async pushWidget<N extends PageName>(
    name: N,
    ...[args = {}, flags = {}]: Rest<N>
  ): Promise<PageResult<N> | undefined> {
    const { authInfo, isLogin } = store.getState();
    const { needAuth, promoterLimit, trialLimit }: RouteFlags = { ...pageAccess[name], ...flags };
    const isOfLogin = Boolean(needAuth || promoterLimit || trialLimit);
    const typeCode = authInfo?.userType?.code ?? 0;
    if (isOfLogin && !isLogin) {
      await pageStack.open('Login', {}, choosePlacement('Login', {}));
      return undefined;
    }
    if (
      (promoterLimit && isRestrictedAccount(typeCode)) ||
      (trialLimit && isTrialAccount(typeCode))
    ) {
      const placement = choosePlacement('TrialLimitErrorPage', {});
      await pageStack.open('TrialLimitErrorPage', { typeCode }, placement, true);
      return undefined;
    }
    return pageStack.open(name, args as PageArgs<N>, choosePlacement(name, flags), isOfLogin);
  },
};
