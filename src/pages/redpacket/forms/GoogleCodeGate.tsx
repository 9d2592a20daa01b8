/*
 * Stands in front of a form and either shows it or asks the member to bind an authenticator first.
 * The binding is loaded for this member, while the requirement comes from the shared platform
 * settings; the hint appears only if the requirement is on and no binding exists.
 */
import type { ReactNode } from 'react';
import { useOpenPage } from '../../../navigation/useOpenPage';
import { OauthApi } from '../../../server/apis/OauthApi';
import { googleCodeSettings } from '../../../services/platformSettings';
import { Button } from '../../../ui/Button';
import { Loaded } from '../../../ui/page/Loaded';
import { useLoad } from '../../../ui/useLoad';
import { useShared } from '../../../ui/useShared';
import styles from './Forms.module.css';

interface Props {
  /** The purpose, for the hint: "进行好友转账". */
  readonly purpose: string;
  /**
   * Not rendered while the hint is shown, so state kept inside the children starts only once they
   * appear.
   */
  readonly children: ReactNode;
}

/** Shows its children only to members with an authenticator, if the platform requires one. */
export const GoogleCodeGate = ({ purpose, children }: Props) => {
  // Its reload is handed over with the opening of the settings page, as the answer loaded here
  // would otherwise still say unbound after the member has bound one.
  const binding = useLoad(OauthApi.isEnableGoogleCode);
  const { value: settings } = useShared(googleCodeSettings);
  const openPage = useOpenPage();
  return (
    <Loaded load={binding}>
      {(isBound) =>
        isBound || !settings?.openDynamicCaptcha ? (
          children
        ) : (
          <div className={styles.binding}>
            <p>请先绑定动态验证码，才能{purpose}</p>
            <Button
              look="outlined"
              onClick={() => openPage('DynamicCaptchaSettings', binding.reload)}
            >
              立即绑定
            </Button>
          </div>
        )
      }
    </Loaded>
  );
};
