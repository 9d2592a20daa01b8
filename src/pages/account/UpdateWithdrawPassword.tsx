import { useState } from 'react';
import { ValidatorHelper } from '../../domain/account/ValidatorHelper';
import { usePage } from '../../navigation/PageContext';
import { OauthApi } from '../../server/apis/OauthApi';
import { explainLoss } from '../../server/OapError';
import { Button } from '../../ui/Button';
import { Modal } from '../../ui/dialog/Modal';
import { showToast } from '../../ui/dialog/showToast';
import { Form } from '../../ui/form/Form';
import { Tips } from '../../ui/form/Tips';
import { useFields } from '../../ui/form/useFields';
import { Loaded } from '../../ui/page/Loaded';
import { Page } from '../../ui/page/Page';
import { QyPasswordInputTextField } from '../../ui/pin/QyPasswordInputTextField';
import { checkGoogleCode } from '../../ui/security/checkGoogleCode';
import { useAction } from '../../ui/useAction';
import { useLoad } from '../../ui/useLoad';
import styles from './UpdateWithdrawPassword.module.css';

const tips = [
  '1、提款密码请不要设置为000000、123456等过于简单的组合',
  '2、密码不可透露给第三方平台或任何人员，在线客服人员不会主动索取任何密码信息',
];

/** The passwords of each step, by their parameter names. */
const steps = {
  oldpwd: { title: '修改提现密码', subtitle: '请输入提现密码，以验证身份' },
  newpwd: { title: '设置提现密码', subtitle: '请设置提现密码' },
  repwd: { title: '设置提现密码', subtitle: '请再次填写以确认' },
};

const lossTexts = {
  first: '网络异常，暂时无法确认是否设置成功。请稍后重新打开本页查看。',
  change: '网络异常，暂时无法确认是否修改成功。下次使用时，如新密码无效，请使用原密码。',
};

const PasswordSteps = ({ hasPassword }: { readonly hasPassword: boolean }) => {
  const [step, setStep] = useState<keyof typeof steps>(hasPassword ? 'oldpwd' : 'newpwd');
  const fields = useFields({ oldpwd: '', newpwd: '', repwd: '' }, {});
  const page = usePage<'UpdateWithdrawPassword'>();

  const { run: verify } = useAction(async (password: string) => {
    await Modal.loadingWhile(OauthApi.verifyWithdrawPassword(password), {
      barrierDismissible: false,
    });
    setStep('newpwd');
  }, 'toast');

  const { run: save, isBusy } = useAction(async () => {
    if (!ValidatorHelper.isValidWithdrawPassword(fields.texts.repwd)) {
      showToast('请输入6位提款密码');
      return;
    }
    const googleCode = await checkGoogleCode();
    if (googleCode === undefined) return;
    const lossText = hasPassword ? lossTexts.change : lossTexts.first;
    await OauthApi.saveWithdrawPassword({ ...fields.texts, googleCode }).catch(
      explainLoss(lossText),
    );
    return () => {
      showToast('更新密码成功，下次请使用新提款密码');
      page.close();
    };
  });

  const complete = (password: string) => {
    if (step === 'oldpwd') verify(password);
    if (step === 'newpwd') setStep('repwd');
  };

  const { title, subtitle } = steps[step];
  const { value, onChange } = fields.bind(step);
  return (
    <Form onSubmit={() => step === 'repwd' && save()}>
      <header className={styles.title}>
        <h2>{title}</h2>
        <p>{subtitle}</p>
      </header>
      <QyPasswordInputTextField
        key={step}
        label={subtitle}
        obscureText
        value={value}
        onChange={onChange}
        onComplete={complete}
      />
      {step === 'repwd' && (
        <Button type="submit" isBig isBusy={isBusy}>
          保存提款密码
        </Button>
      )}
      <Tips title="账户安全提示:" lines={tips} isWarning />
    </Form>
  );
};

const loadState = async () => {
  const [hasPassword] = await Promise.all([
    OauthApi.hasWithdrawPassword(),
    OauthApi.isEnableGoogleCode(),
  ]);
  return hasPassword;
};

/** Sets the payment password, or changes it after asking for the present one. */
export const UpdateWithdrawPassword = () => {
  const state = useLoad(loadState);
  return (
    <Page title={state.value ? '修改提款密码' : '设置提款密码'}>
      <Loaded load={state}>{(hasPassword) => <PasswordSteps hasPassword={hasPassword} />}</Loaded>
    </Page>
  );
};
