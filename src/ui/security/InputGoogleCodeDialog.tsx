import { type ReactNode, useState } from 'react';
import { useCloseDialog } from '../dialog/DialogContext';
import { DialogFrame } from '../dialog/DialogFrame';
import { showToast } from '../dialog/showToast';
import { QyPasswordInputTextField } from '../pin/QyPasswordInputTextField';
import { useAction } from '../useAction';
import styles from './Security.module.css';

interface Props {
  /**
   * Called with the six digits. Closes the dialog, unless they are wrong. While its promise is pending, no other code is
   * sent.
   */
  readonly successCallback: (code: string) => unknown;
  readonly title?: string;
  /** Shown above the field. */
  readonly children?: ReactNode;
}

const request = '请输入6位动态验证码';

/** Asks for the authenticator's dynamic code. Rendered inside an open dialog. */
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
