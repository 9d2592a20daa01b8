import { type ReactNode, useState } from 'react';
import { useCloseDialog } from '../dialog/DialogContext';
import { DialogFrame } from '../dialog/DialogFrame';
import { showToast } from '../dialog/showToast';
import { QyPasswordInputTextField } from '../pin/QyPasswordInputTextField';
import { useAction } from '../useAction';
import styles from './Security.module.css';

interface Props {
  /** Gets the six digits and closes the dialog when they have served; while its promise lasts, none go out again. */
  readonly successCallback: (code: string) => unknown;
  readonly title?: string;
  /** What the user has to see before the code can be typed. */
  readonly children?: ReactNode;
}

const request = '请输入6位动态验证码';

/** Asks for the dynamic code of the authenticator. It stands in an open dialog. */
export const InputGoogleCodeDialog = ({ successCallback, title = request, children }: Props) => {
  const close = useCloseDialog();
  const [code, setCode] = useState('');
  const { run, isBusy } = useAction(async () => {
    if (code.length < 6) showToast(request);
    else await successCallback(code);
  }, 'toast');

  return (
    <DialogFrame
      title={title}
      buttons={[
        { text: '取消', color: 'grey', onPress: close },
        { text: isBusy ? '请稍后...' : '确定', isBusy, onPress: run },
      ]}
    >
      {children}
      <div className={styles.code}>
        <QyPasswordInputTextField
          label={request}
          value={code}
          onChange={setCode}
          autoFocus={!children}
        />
      </div>
    </DialogFrame>
  );
};
