import { isRestrictedAccount, isTrialAccount } from '../domain/account/accountType';
import { store } from '../store/store';
import type { PageArgs, PageName, PageResult } from './Pages';
import { type PageAccess, pageAccess } from './pageAccess';
import { type Placement, pageStack } from './pageStack';

/** Where a page goes, and an access rule in place of its own. */
export interface RouteFlags extends PageAccess {
  readonly replaceCurrent?: boolean;
  readonly replaceRoot?: boolean;
}

type Rest<N extends PageName> =
  object extends PageArgs<N>
    ? [args?: PageArgs<N>, flags?: RouteFlags]
    : [args: PageArgs<N>, flags?: RouteFlags];

/** A page opened from a page of its own kind takes that one's place. */
const choosePlacement = (name: PageName, flags: RouteFlags): Placement => {
  if (flags.replaceRoot || name === 'MainApp') return 'replaceRoot';
  const isSameKind = pageStack.getPages().at(-1)?.name === name;
  return flags.replaceCurrent || isSameKind ? 'replaceCurrent' : 'onTop';
};

const open = <N extends PageName>(name: N, args: PageArgs<N>, flags: RouteFlags = {}) =>
  pageStack.open(name, args, choosePlacement(name, flags));

export const RouteHelper = {
  /**
   * Opens a page under the access rules and gives what it is closed with. Who may not open it sees the login page or
   * a notice instead; the page itself isn't opened later.
   */
  async pushWidget<N extends PageName>(
    name: N,
    ...[args = {}, flags = {}]: Rest<N>
  ): Promise<PageResult<N> | undefined> {
    const { authInfo, isLogin } = store.getState();
    const { needAuth, promoterLimit, trialLimit }: RouteFlags = { ...pageAccess[name], ...flags };
    if (needAuth || promoterLimit || trialLimit) {
      const typeCode = authInfo?.userType?.code ?? 0;
      if (!isLogin) {
        await open('Login', {});
        return undefined;
      }
      if (
        (promoterLimit && isRestrictedAccount(typeCode)) ||
        (trialLimit && isTrialAccount(typeCode))
      ) {
        await open('TrialLimitErrorPage', { typeCode });
        return undefined;
      }
    }
    return open(name, args as PageArgs<N>, flags);
  },
};
