import { type ReactNode, useState } from 'react';
import { ValidatorHelper } from '../../domain/account/ValidatorHelper';
import { useOpenPage } from '../../navigation/useOpenPage';
import { OauthApi } from '../../server/apis/OauthApi';
import { useCloseDialog } from '../dialog/DialogContext';
import { type DialogButton, DialogFrame } from '../dialog/DialogFrame';
import { showToast } from '../dialog/showToast';
import { Failure } from '../page/Failure';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import { QyPasswordInputTextField } from '../pin/QyPasswordInputTextField';
import { useLoad } from '../useLoad';
import styles from './Security.module.css';

interface Props {
  readonly title: string;
  readonly tips: string;
  /** The payment's details. With them, the field appears at once and the sixth digit confirms. */
  readonly payment?: ReactNode;
  readonly onConfirm: (password: string) => void;
}

/** Asks for the payment password, or offers to set one. Rendered inside an open dialog. */
export const WithdrawPasswordInput = ({ title, tips, payment, onConfirm }: Props) => {
  const close = useCloseDialog();
  const { value, error, reload } = useLoad(OauthApi.hasWithdrawPassword);
  const isPayment = payment !== undefined;
  const answer = error === undefined ? value : undefined;
  const hasPassword = isPayment ? answer !== false : answer;
  const [password, setPassword] = useState('');
  const openPage = useOpenPage();

  const confirm = () => {
    if (ValidatorHelper.isValidWithdrawPassword(password)) onConfirm(password);
    else showToast('请输入6位提款密码');
  };

  const buttons: DialogButton[] = [{ text: '取消', color: 'grey', onPress: close }];
  if (hasPassword && !isPayment) buttons.push({ text: '确定', onPress: confirm });
  const setPasswordFirst = () => openPage('UpdateWithdrawPassword', reload);
  if (hasPassword === false && !isPayment)
    buttons.push({ text: '立即设置', onPress: setPasswordFirst });

  const buildContent = () => {
    if (hasPassword === false)
      return isPayment ? (
        <button type="button" className={styles.first} onClick={setPasswordFirst}>
          点击立即设置提现密码
        </button>
      ) : (
        <p className={styles.warning}>您还没有设置提现密码，无法操作</p>
      );
    if (hasPassword)
      return (
        <QyPasswordInputTextField
          label="请输入提款密码"
          obscureText
          value={password}
          onChange={setPassword}
          {...(isPayment && { onComplete: onConfirm })}
        />
      );
    if (error !== undefined) return <Failure error={error} onRetry={reload} />;
    return <LoadingSpinKitWaveWidget />;
  };

  return (
    <DialogFrame title={title} hasTitleLine buttons={buttons}>
      <div className={styles.password}>
        {payment}
        {tips && <p className={styles.tips}>{tips}</p>}
        <p>{isPayment ? '密码为6位数字' : '请输入提款密码'}</p>
        <div className={styles.content}>{buildContent()}</div>
      </div>
    </DialogFrame>
  );
};
