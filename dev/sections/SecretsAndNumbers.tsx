import { useState } from 'react';
import { OauthApi } from '../../src/server/apis/OauthApi';
import { Button } from '../../src/ui/Button';
import { useCloseDialog } from '../../src/ui/dialog/DialogContext';
import { DialogFrame } from '../../src/ui/dialog/DialogFrame';
import { Modal } from '../../src/ui/dialog/Modal';
import { showToast } from '../../src/ui/dialog/showToast';
import { NumberField } from '../../src/ui/keyboard/NumberField';
import { QyPasswordInputTextField } from '../../src/ui/pin/QyPasswordInputTextField';
import { askWithdrawPassword } from '../../src/ui/security/askWithdrawPassword';
import { checkGoogleCode } from '../../src/ui/security/checkGoogleCode';
import { useAction } from '../../src/ui/useAction';
import styles from './SecretsAndNumbers.module.css';

const answers = {
  已设置: async () => true,
  未设置: async () => false,
  失败: () => Promise.reject(new Error('offline')),
};

/** The simulated answer to whether the account has an authenticator or a payment password. */
let answer = answers.已设置;
OauthApi.isEnableGoogleCode = () => answer();
OauthApi.hasWithdrawPassword = () => answer();

const StakeDialog = () => {
  const [stake, setStake] = useState('20');
  return (
    <DialogFrame title="投注确认" buttons={[{ text: '立即购买', onPress: useCloseDialog() }]}>
      <div className={styles.dialog}>
        <NumberField hint="请输入金额" aria-label="单注金额" value={stake} onChange={setStake} />
      </div>
    </DialogFrame>
  );
};

export const SecretsAndNumbers = () => {
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const [stake, setStake] = useState('1234');
  const [count, setCount] = useState('');
  const [amount, setAmount] = useState('');
  const [total, setTotal] = useState('');
  const [payments, setPayments] = useState<readonly string[]>([]);

  const pay = useAction(async () => {
    const googleCode = await checkGoogleCode();
    if (googleCode === undefined) return;
    await new Promise((resolve) => setTimeout(resolve, 300));
    setPayments((earlier) => [...earlier, googleCode || '无']);
  });
  const ask = async () => {
    const given = await askWithdrawPassword('获取动态验证码', '请输入提现密码以查看密钥');
    if (given) showToast(`${given.length}位密码`);
  };

  return (
    <div className={styles.list}>
      <QyPasswordInputTextField label="验证码" value={code} onChange={setCode} />
      <QyPasswordInputTextField
        label="密码"
        type="SEGMENTED"
        obscureText
        value={password}
        onChange={setPassword}
      />
      <NumberField hint="请输入金额" aria-label="单注" value={stake} onChange={setStake} />
      <Button look="outlined" onClick={() => Modal.open(<StakeDialog />)}>
        投注确认
      </Button>
      <div className={styles.answers}>
        {Object.entries(answers).map(([name, next]) => (
          <Button
            key={name}
            look="quiet"
            onClick={() => {
              answer = next;
            }}
          >
            {name}
          </Button>
        ))}
      </div>
      <Button look="outlined" onClick={ask}>
        提款密码
      </Button>
      <Button isBusy={pay.isBusy} onClick={() => pay.run()}>
        转账
      </Button>
      <output aria-label="已转账">{payments.join(' ')}</output>
      <NumberField
        caption="请输入转账金额"
        end={<span>元</span>}
        hasDecimals
        hint="转账金额"
        value={amount}
        onChange={setAmount}
      />
      <NumberField
        end={<span>元</span>}
        hasDecimals
        hint="1.00 - 200.00"
        label="总金额"
        onChange={setTotal}
        value={total}
      />
      <NumberField
        hint="追号期数"
        maxLength={3}
        value={count}
        onChange={setCount}
        onEnter={() => setCount('')}
        onSubmit={(digits) => showToast(`${digits}期`)}
      />
    </div>
  );
};
