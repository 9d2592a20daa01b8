/*
 * Manages the binding between an account and an authenticator app. Whether a binding exists is
 * loaded from the server, and that answer selects the buttons: get a secret and bind, or show the
 * secret and unbind. Binding takes the withdrawal password, then a secret, then a code made from
 * it, while unbinding and showing the secret take a code alone. After each attempt to change the
 * binding, its state is loaded again instead of being assumed. Download links and instructions
 * come from separate settings.
 */
import { debugLog } from '../../device/debugLog';
import { openUrl } from '../../device/openUrl';
import type { GoogleSecretKey } from '../../domain/account/GoogleSecretKey';
import type { CaptchaConfig } from '../../domain/settings/CaptchaConfig';
import { OauthApi } from '../../server/apis/OauthApi';
import { isRefusal } from '../../server/OapError';
import { googleCodeSettings } from '../../services/platformSettings';
import { Button } from '../../ui/Button';
import { askInDialog } from '../../ui/dialog/askInDialog';
import { Modal } from '../../ui/dialog/Modal';
import { showToast } from '../../ui/dialog/showToast';
import { HtmlText } from '../../ui/html/HtmlText';
import { Icon } from '../../ui/Icon';
import { iconDownload } from '../../ui/icons/common';
import { Failure } from '../../ui/page/Failure';
import { Loaded } from '../../ui/page/Loaded';
import { PulledPage } from '../../ui/page/PulledPage';
import { askWithdrawPassword } from '../../ui/security/askWithdrawPassword';
import { InputGoogleCodeDialog } from '../../ui/security/InputGoogleCodeDialog';
import { useAction } from '../../ui/useAction';
import { useLoad } from '../../ui/useLoad';
import { useShared } from '../../ui/useShared';
import styles from './DynamicCaptchaSettings.module.css';
import { DetailGoogleCodeDialog } from './security/DetailGoogleCodeDialog';
import { VerifyGoogleCodeDialog } from './security/VerifyGoogleCodeDialog';

/** Shows the secret for a dynamic code, unless the dialog was closed before the answer. */
const showSecret = async () => {
  // The promise waits until `answer` gets a secret or the dialog closes. If the request fails,
  // `answer` isn't reached, so the dialog can stay for another code.
  const secret = await askInDialog<GoogleSecretKey>((answer) => (
    <InputGoogleCodeDialog
      successCallback={async (googleCode) =>
        answer(await OauthApi.getGoogleSecretKey({ googleCode }))
      }
    />
  ));
  if (secret) Modal.open(<DetailGoogleCodeDialog secret={secret} />);
};

interface BindingProps {
  /**
   * The state before the change. changeWith compares the server's later answer with it.
   */
  readonly isBound: boolean;
  /** Called when the binding may have changed, even if the dialog is closed by then. */
  readonly onChange: () => void;
}

const Binding = ({ isBound, onChange }: BindingProps) => {
  /** Passes the dialog's code to a call that changes the binding. If the call fails, the dialog stays open. */
  const changeWith =
    (call: (code: string) => Promise<string>, close: () => void) => async (code: string) => {
      try {
        // A refusal is passed on at once. After another failure the server is asked for the
        // current state: if it equals isBound, nothing changed and the error is thrown. For
        // example, isBound is false and the answer to a bind gets lost; if the server now says
        // true, the catch ends without a value, and the dialog closes as after a success, but
        // without a notice.
        const notice = await call(code).catch(async (error) => {
          // The binding may have changed although the answer was lost.
          if (isRefusal(error) || (await OauthApi.isEnableGoogleCode()) === isBound) throw error;
        });
        close();
        if (notice) showToast(notice);
      } finally {
        // Runs after success and failure alike, so the page doesn't keep showing a state that the
        // server may have left.
        onChange();
      }
    };

  const { run: bind, isBusy } = useAction(async () => {
    const withdrawPassword = await askWithdrawPassword('获取动态验证码');
    // Without a password the action ends here, before a secret is requested.
    if (!withdrawPassword) return;
    const secret = await OauthApi.getGoogleSecretKey({ withdrawPassword });
    // Handed back as a function, so that the dialog isn't opened while the secret is still being
    // fetched.
    return () =>
      Modal.open((close) => (
        <VerifyGoogleCodeDialog
          secret={secret}
          successCallback={changeWith(OauthApi.bindGoogleSecretKey, close)}
        />
      ));
  }, 'toast');

  // Needs no password or secret beforehand: the code typed in the dialog is what the server
  // checks.
  const unbind = () =>
    Modal.open((close) => (
      <InputGoogleCodeDialog successCallback={changeWith(OauthApi.unbindGoogleSecretKey, close)} />
    ));

  return isBound ? (
    <>
      <p className={styles.bound}>您已绑定动态验证码</p>
      <Button look="outlined" onClick={unbind}>
        关闭
      </Button>
      <Button onClick={showSecret}>查看</Button>
    </>
  ) : (
    <>
      <p>获取动态验证码</p>
      <Button isBusy={isBusy} onClick={bind}>
        获取
      </Button>
    </>
  );
};

const openOutside = (address: string) => {
  // Opening is not awaited, so the failure is handled here. It is logged without the address and
  // shows nothing to the member.
  openUrl(address).catch(() => debugLog('a link of the dynamic code settings could not be opened'));
};

const Help = ({ config }: { readonly config: CaptchaConfig }) => (
  <div className={styles.help}>
    <div className={styles.downloads}>
      {[
        { text: '苹果下载', address: config.iosDownloadUrl },
        { text: '安卓下载', address: config.androidDownloadUrl },
      ].map(({ text, address }) => (
        <Button key={text} look="outlined" onClick={() => openOutside(address)}>
          <Icon path={iconDownload} size={60} />
          {text}
        </Button>
      ))}
    </div>
    <button
      type="button"
      className={styles.link}
      onClick={() => openOutside(config.installExplainUrl)}
    >
      动态验证码安装说明
    </button>
    <HtmlText html={config.explainText} style={{ body: { margin: '0' } }} />
  </div>
);

/** Binds an authenticator app to the account, shows its secret again, or removes the binding. */
export const DynamicCaptchaSettings = () => {
  const binding = useLoad(OauthApi.isEnableGoogleCode);
  const settings = useShared(googleCodeSettings);
  // Used for pulling down and for retrying. A changed binding reloads `binding` alone, as the
  // settings don't depend on it.
  const reload = () => {
    binding.reload();
    settings.reload();
  };
  // False is a valid answer here, so the loading text below tests for undefined and not for a
  // falsy value.
  const { value: isBound, error } = binding;
  return (
    <PulledPage isLoading={binding.isLoading || settings.isLoading} onRefresh={reload}>
      <div className={styles.binding}>
        {/* After a failure, the earlier value may be outdated. */}
        {error !== undefined ? (
          <Failure error={error} isLine onRetry={reload} />
        ) : isBound === undefined ? (
          '数据加载中，请稍后...'
        ) : (
          <Binding isBound={isBound} onChange={binding.reload} />
        )}
      </div>
      <Loaded load={settings}>{(config) => <Help config={config} />}</Loaded>
    </PulledPage>
  );
};
