import { RouteHelper } from '../../navigation/RouteHelper';
import { ErrorPage } from './ErrorPage';

/** Replaces a page after its login has ended. */
export const ExpiredLogin = () => (
  <ErrorPage
    text="您的登录信息已经失效,请重新登录"
    buttonText="登录"
    callBack={() => RouteHelper.pushWidget('Login')}
  />
);
