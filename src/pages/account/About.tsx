/*
 * Shows the installed app's name and version, and beside it the outcome of an update check. Both
 * are loaded independently when the page opens, so either may appear first and the page is usable
 * before they do. If the check reports a newer version, a button opens the file's address through
 * openUrl.
 */
import { HostShell } from '../../device/HostShell';
import { loadAppInfo } from '../../device/loadAppInfo';
import { openUrl } from '../../device/openUrl';
import type { Json } from '../../domain/json/parseJson';
import { asMap, readFigure } from '../../domain/json/read';
import { Button } from '../../ui/Button';
import { Modal } from '../../ui/dialog/Modal';
import { openCustomService } from '../../ui/openCustomService';
import { Page } from '../../ui/page/Page';
import logo from '../../ui/pictures/logo.svg';
import { useLoad } from '../../ui/useLoad';
import styles from './About.module.css';

/** Asks the native shell for a newer version. Browsers have none to install. */
const checkUpdate = async () => {
  // The shell answers with text: isNeeded holds for the string 'true', not for a boolean. With
  // versionString 2.1 and lastVersion 35, version reads "2.1(35)".
  const answer = asMap((await HostShell.call('checkUpdate')) as Json | undefined);
  return {
    isNeeded: answer.needUpdate === 'true',
    version: `${readFigure(answer, 'versionString')}(${readFigure(answer, 'lastVersion')})`,
    filePath: readFigure(answer, 'filePath'),
  };
};

const startUpdate = (filePath: string) =>
  openUrl(filePath).catch(() => Modal.alert('启动升级失败'));

/** The installed version, and a newer one if available. */
export const About = () => {
  const app = useLoad(loadAppInfo).value;
  // Undefined until the check has answered. The line below then stays empty instead of claiming
  // that the version is the latest.
  const update = useLoad(checkUpdate).value;
  return (
    <Page>
      <div className={styles.content}>
        <img src={logo} alt="" />
        <p>{app?.name}</p>
        <p>
          当前版本：{app?.version}
          {app?.build && `(${app.build})`}
        </p>
        <p className={styles.update}>
          {update && (update.isNeeded ? `发现新版本：${update.version}` : '已经是最新版本')}
        </p>
        {update?.isNeeded && (
          <button
            type="button"
            className={styles.start}
            onClick={() => startUpdate(update.filePath)}
          >
            点击立即更新
          </button>
        )}
        <Button isBig onClick={openCustomService}>
          在线客服
        </Button>
      </div>
    </Page>
  );
};
