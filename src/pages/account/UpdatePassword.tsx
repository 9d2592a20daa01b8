import { usePage } from '../../navigation/PageContext';
import { OauthApi } from '../../server/apis/OauthApi';
import { explainLoss } from '../../server/OapError';
import { Button } from '../../ui/Button';
import { showToast } from '../../ui/dialog/showToast';
import { Form } from '../../ui/form/Form';
import { TextField } from '../../ui/form/TextField';
import { Tips } from '../../ui/form/Tips';
import { useFields } from '../../ui/form/useFields';
import { Loaded } from '../../ui/page/Loaded';
import { Page } from '../../ui/page/Page';
import { checkGoogleCode } from '../../ui/security/checkGoogleCode';
import { useAction } from '../../ui/useAction';
import { useLoad } from '../../ui/useLoad';
import styles from './UpdatePassword.module.css';

const rows = [
  {
    name: 'oldpwd',
    label: '原登录密码',
    hint: '请输入原登录密码',
    autoComplete: 'current-password',
  },
  { name: 'newpwd', label: '新登录密码', hint: '新登录密码不能为空', autoComplete: 'new-password' },
  { name: 'repwd', label: '确认密码', hint: '请再次输入新登录密码', autoComplete: 'new-password' },
] as const;

const tips = [
  '1、登入密码必须至少为8个字符，其中包含数字、大写字母和小写字母',
  '2、登入密码请不要设置为aaaa、1111、1234等过于简单的组合',
  '3、密码不可透露给第三方平台或任何人员，在线客服人员不会主动索取任何密码信息',
];

const lossText = '网络异常，暂时无法确认是否修改成功。下次登录时，如新密码无效，请使用原密码。';

const PasswordForm = () => {
  const fields = useFields({ oldpwd: '', newpwd: '', repwd: '' }, {});
  const page = usePage<'UpdatePassword'>();
  const { run: save, isBusy } = useAction(async () => {
    const googleCode = await checkGoogleCode();
    if (googleCode === undefined) return;
    await OauthApi.saveLoginPassword({ ...fields.texts, googleCode }).catch(explainLoss(lossText));
    return () => {
      showToast('更新密码成功，下次请使用新密码登录', 'long');
      page.close();
    };
  });

  return (
    <Form onSubmit={save}>
      {rows.map(({ name, ...row }) => (
        <TextField
          key={name}
          {...fields.bind(name)}
          {...row}
          className={styles.row}
          type="password"
        />
      ))}
      <Button
        type="submit"
        isBig
        isBusy={isBusy}
        busyText="密码修改中..."
        disabled={Object.values(fields.texts).includes('')}
      >
        修改登录密码
      </Button>
      <Tips title="账户安全提示:" lines={tips} isWarning />
    </Form>
  );
};

/** Changes the login password. The server decides which passwords are acceptable. */
export const UpdatePassword = () => {
  const isCodeBound = useLoad(OauthApi.isEnableGoogleCode);
  return (
    <Page>
      <Loaded load={isCodeBound}>{() => <PasswordForm />}</Loaded>
    </Page>
  );
};
