/*
 * Logs a member in, in one or two steps. The form sends account, password and captcha; success
 * stores the login and opens the main screen. A NEED_GOOGLE_CODE refusal instead starts the second
 * step, which asks for a dynamic code in a dialog and ends in the same `enter`. Any other error is
 * shown, and each failed first step renews the captcha. The page also works as the content of a
 * main tab, which affects how it opens the registration pages.
 */
import { useContext } from 'react';
import type { AuthInfo } from '../../domain/account/AuthInfo';
import { RouteHelper } from '../../navigation/RouteHelper';
import { HOME } from '../../navigation/tabs';
import { OauthApi } from '../../server/apis/OauthApi';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { errorMessage, isSessionEndError, OapError } from '../../server/OapError';
import { captcha } from '../../services/account/captcha';
import { logIn } from '../../services/account/logIn';
import { Button } from '../../ui/Button';
import { askInDialog } from '../../ui/dialog/askInDialog';
import { Modal } from '../../ui/dialog/Modal';
import { CaptchaField } from '../../ui/form/CaptchaField';
import { Form } from '../../ui/form/Form';
import { PasswordField } from '../../ui/form/PasswordField';
import { TextField } from '../../ui/form/TextField';
import { checkAccount, requireText, useFields } from '../../ui/form/useFields';
import { iconPerson, iconShield } from '../../ui/icons/account';
import { MainTabContext } from '../../ui/page/MainTabContext';
import { Page } from '../../ui/page/Page';
import { InputGoogleCodeDialog } from '../../ui/security/InputGoogleCodeDialog';
import { offerPasswordHelp } from '../../ui/security/offerPasswordHelp';
import { useAction } from '../../ui/useAction';
import { useLoad } from '../../ui/useLoad';
import { useShared } from '../../ui/useShared';
import { HelpLinks } from './HelpLinks';
import styles from './Login.module.css';

/** Reopens the client on the home page, with no pages below it. */
const enter = (authInfo: AuthInfo) => {
  // Comes before the navigation, so the main screen opens with the login already handed over.
  logIn(authInfo);
  RouteHelper.pushWidget('MainApp', { index: HOME });
};

/** Makes the second step of a login. The server refuses a late one like a call of an ended session. */
const sendGoogleCode = async (sid: string, googleCode: string) => {
  try {
    return await OauthApi.googleCodeLogin({ sid, googleCode });
  } catch (error) {
    // An ended session would make no sense to somebody still logging in, so it becomes a message
    // about the timeout. Other errors pass unchanged.
    throw isSessionEndError(error) ? new OapError('', '登录已超时，请重新登录') : error;
  }
};

export const Login = () => {
  const isInTab = useContext(MainTabContext);
  const settings = useLoad(() => SysConfigApi.getConfig('USER_LOGIN'));
  // False while the settings load and after they fail. The form then shows no captcha field and
  // doesn't demand one, so a login can still be tried.
  const needsCaptcha = settings.value?.needCaptcha === true;
  const picture = useShared(captcha);
  const fields = useFields(
    { userName: '', loginPassword: '', captcha: '' },
    {
      userName: checkAccount,
      loginPassword: requireText('请输入密码'),
      captcha: needsCaptcha ? requireText('请输入验证码') : undefined,
    },
  );
  // Both steps share one `useAction`, so that only one request is pending.
  const { run, isBusy } = useAction((step: () => Promise<unknown>) => step());

  /** The second step. `sid` identifies the pending login. Closing the dialog before the answer cancels the login. */
  const askGoogleCode = async (sid: string) => {
    // `answer` is reached only after the server has accepted the code. A wrong code therefore
    // doesn't end the wait, and another can be sent with the same sid.
    const authInfo = await askInDialog<AuthInfo>((answer) => (
      <InputGoogleCodeDialog
        successCallback={(googleCode) =>
          run(async () => answer(await sendGoogleCode(sid, googleCode)))
        }
      />
    ));
    // There is no login to enter if the dialog was closed first.
    if (authInfo) enter(authInfo);
  };

  const explain = (error: unknown) => {
    // The typed text belongs to the old picture, so both are replaced together, also when the
    // second step follows.
    captcha.reload();
    fields.clear('captcha');
    // Without these settings, the form has no field for the captcha, which the server may require.
    if (settings.error !== undefined) settings.reload();
    // Decides between the second step and an alert. The code is tested before the message is used,
    // since the message means something different in each case.
    const needsCode = error instanceof OapError && error.code === 'NEED_GOOGLE_CODE';
    // This refusal's message is a session id, so it is neither shown nor logged.
    if (needsCode) askGoogleCode(error.message);
    else Modal.alert(errorMessage(error));
  };

  const sendLogin = async () => {
    // Both outcomes are returned as functions to run after the request. A failure is caught here
    // because `explain` must treat one kind of refusal as a next step, which itself needs `run`.
    try {
      const authInfo = await OauthApi.login(fields.texts);
      return () => enter(authInfo);
    } catch (error) {
      return () => explain(error);
    }
  };

  // As a page of its own, the login is replaced, so going back from registration doesn't lead to
  // it. In a tab, replacing would remove the main screen that holds the tabs.
  const openInstead = (name: 'Register' | 'RegisterTrial') =>
    RouteHelper.pushWidget(name, {}, { replaceCurrent: !isInTab });

  // Failed checks keep the request from being sent.
  return (
    <Page>
      <Form onSubmit={() => fields.check() && run(sendLogin)}>
        <TextField
          {...fields.bind('userName')}
          hint="会员账号"
          icon={iconPerson}
          autoCapitalize="none"
          autoComplete="username"
          spellCheck={false}
        />
        <PasswordField
          {...fields.bind('loginPassword')}
          hint="登录密码"
          autoComplete="current-password"
        />
        {needsCaptcha && (
          <CaptchaField
            {...fields.bind('captcha')}
            hint="验证码"
            icon={iconShield}
            captcha={picture}
          />
        )}
        <HelpLinks text="忘记密码？" onPress={offerPasswordHelp} />
        <Button type="submit" isBig isBusy={isBusy}>
          登录
        </Button>
        <div className={styles.others}>
          <Button look="second" onClick={() => openInstead('Register')}>
            立即注册
          </Button>
          <Button look="third" onClick={() => openInstead('RegisterTrial')}>
            免费试玩
          </Button>
        </div>
      </Form>
    </Page>
  );
};
