import { useContext } from 'react';
import { getRestrictionText, isTrialAccount } from '../domain/account/accountType';
import { RouteHelper } from '../navigation/RouteHelper';
import { openCustomService } from '../ui/openCustomService';
import { ErrorPage } from '../ui/page/ErrorPage';
import { MainTabContext } from '../ui/page/MainTabContext';

/** Explains why an account may not use something, with a button that helps. */
export const Restriction = ({ typeCode }: { readonly typeCode: number }) => {
  const isInTab = useContext(MainTabContext);
  const way = isTrialAccount(typeCode)
    ? {
        buttonText: '立即注册',
        callBack: () => RouteHelper.pushWidget('Register', {}, { replaceCurrent: !isInTab }),
      }
    : { buttonText: '在线客服', callBack: openCustomService };
  return <ErrorPage text={getRestrictionText(typeCode)} {...way} />;
};
