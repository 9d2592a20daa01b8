import { RouteHelper } from '../../navigation/RouteHelper';
import { MY } from '../../navigation/tabs';
import { OauthApi } from '../../server/apis/OauthApi';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { isRefusal } from '../../server/OapError';
import { logIn } from '../../services/account/logIn';
import { Button } from '../../ui/Button';
import { Form } from '../../ui/form/Form';
import { PasswordField } from '../../ui/form/PasswordField';
import { TextField } from '../../ui/form/TextField';
import { Tips } from '../../ui/form/Tips';
import { checkAccount, requireText, useFields } from '../../ui/form/useFields';
import { iconPerson } from '../../ui/icons/account';
import { ErrorPage } from '../../ui/page/ErrorPage';
import { Loaded } from '../../ui/page/Loaded';
import { Page } from '../../ui/page/Page';
import { useAction } from '../../ui/useAction';
import { useLoad } from '../../ui/useLoad';
import { HelpLinks } from './HelpLinks';

const tips = [
  '1、每个试玩账号初始金额为2000RMB；',
  '2、每个IP每天仅允许有3个试玩账号；',
  '3、每个试玩账号从注册开始有效时间为72小时,超过时间系统自动收回；',
  '4、试玩账号仅供玩家熟悉游戏；',
  '5、试玩账号不享有参加优惠活动的权利；',
  '6、其他未说明事项以本公司解释为准；',
];

const checks = { account: checkAccount, loginPassword: requireText('请输入密码') };

const TrialForm = ({ account }: { readonly account: string }) => {
  const fields = useFields({ account, loginPassword: '' }, checks, { followsTyping: false });
  /** Requests another name: if the answer was lost, this one may be taken already. */
  const rename = () =>
    OauthApi.generateTrialAccount().then(fields.bind('account').onChange, () => {});
  const { run: register, isBusy } = useAction(async () => {
    const authInfo = await OauthApi.registerTrial(fields.texts).catch((error) => {
      if (!isRefusal(error)) rename();
      throw error;
    });
    return () => {
      logIn(authInfo);
      RouteHelper.pushWidget('MainApp', { index: MY });
    };
  });

  return (
    <Form onSubmit={() => fields.check() && register()}>
      <TextField
        {...fields.bind('account')}
        hint="试玩账号"
        icon={iconPerson}
        autoComplete="username"
        readOnly
      />
      <PasswordField
        {...fields.bind('loginPassword')}
        hint="试玩账号登录密码"
        autoComplete="new-password"
      />
      <Button type="submit" isBig isBusy={isBusy}>
        试玩登录
      </Button>
      <HelpLinks
        text="已有账号，直接登录>>"
        isUnderlined
        onPress={() => RouteHelper.pushWidget('Login', {}, { replaceCurrent: true })}
      />
      <Tips title="友情提示:" lines={tips} />
    </Form>
  );
};

/** Returns the name of a new trial account, or null if the platform offers none. */
const loadAccount = async () => {
  const { openUserTrial } = await SysConfigApi.getConfig('USER_TRIAL');
  return openUserTrial ? OauthApi.generateTrialAccount() : null;
};

/** Lets a visitor try the client with a temporary account. */
export const RegisterTrial = () => {
  const account = useLoad(loadAccount);
  return (
    <Page>
      <Loaded load={account}>
        {(name) =>
          name === null ? (
            <ErrorPage
              text="对不起，系统已经关闭试玩"
              buttonText="立即注册"
              callBack={() => RouteHelper.pushWidget('Register', {}, { replaceCurrent: true })}
            />
          ) : (
            <TrialForm account={name} />
          )
        }
      </Loaded>
    </Page>
  );
};
