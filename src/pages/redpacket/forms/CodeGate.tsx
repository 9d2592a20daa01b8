/*
 * Decides between its children and a hint with a button that leads to the authenticator settings.
 * Two sources feed the choice: the member's own binding, loaded from the server, and the
 * platform's shared settings. Loaded stands around both outcomes, so the choice is made once the
 * binding has a value.
 */
import type { ReactNode } from 'react';
import { useOpenPage } from '../../../navigation/useOpenPage';
import { OauthApi } from '../../../server/apis/OauthApi';
import { codeSettings } from '../../../services/platformSettings';
import { Button } from '../../../ui/Button';
import { Loaded } from '../../../ui/page/Loaded';
import { useLoad } from '../../../ui/useLoad';
import { useShared } from '../../../ui/useShared';
import styles from './Forms.module.css';

interface Props {
  /** Asks for an authenticator. */
  readonly text: string;
  readonly children: ReactNode;
}

/** Lets nobody through without an authenticator where the platform demands one of everybody. */
export const CodeGate = ({ text, children }: Props) => {
  // The button below passes binding.reload along when it opens the settings page, so that the
  // binding can be asked for again and the children can replace the hint.
  const binding = useLoad(OauthApi.isEnableGoogleCode);
  const { value: settings } = useShared(codeSettings);
  const openPage = useOpenPage();
  return (
    <Loaded load={binding}>
      {(isBound) =>
        isBound || !settings?.openDynamicCaptcha ? (
          children
        ) : (
          <div className={styles.binding}>
            <p>{text}</p>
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
