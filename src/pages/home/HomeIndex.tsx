/*
 * Puts together the parts of the home page and chooses the title bar's buttons by the login state.
 * `goMainAppIndex` comes from outside and is handed down, so that the shortcuts and the game tabs
 * can switch the main tab too.
 */
import type { TabArgs } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { HOME, MY } from '../../navigation/tabs';
import { useAppState } from '../../store/useAppState';
import { iconExit } from '../../ui/icons/common';
import { iconUser } from '../../ui/icons/main';
import { Page } from '../../ui/page/Page';
import { TitleIcon } from '../../ui/page/TitleBar';
import logo from '../../ui/pictures/logo.svg';
import { confirmLogOut } from '../account/shared/confirmLogOut';
import { ActionImageBar } from './ActionImageBar';
import { Banners } from './Banners';
import styles from './HomeIndex.module.css';
import { HomeTabs } from './HomeTabs';
import { NoticeMarqueeWidget } from './NoticeMarqueeWidget';

/** The home page. */
export const HomeIndex = ({ goMainAppIndex }: TabArgs) => {
  // Subscribed, unlike the check in `ActionImageBar`, because the buttons must change as soon as
  // the user logs in or out.
  const isLogin = useAppState((state) => state.isLogin);
  // Both cases give a `left` and a `right`, which are spread into `Page` together. Logging out
  // goes through `confirmLogOut`, and the switch to the home tab is its callback, not a step that
  // runs on the tap itself.
  const titleButtons = isLogin
    ? {
        left: <TitleIcon icon={iconUser} label="个人中心" onClick={() => goMainAppIndex(MY)} />,
        right: (
          <TitleIcon
            icon={iconExit}
            label="退出登录"
            onClick={() => confirmLogOut(() => goMainAppIndex(HOME), '确定要退出登录 ?')}
          />
        ),
      }
    : {
        left: (
          <button onClick={() => RouteHelper.pushWidget('Login')} type="button">
            登录
          </button>
        ),
        right: (
          <button onClick={() => RouteHelper.pushWidget('Register')} type="button">
            注册
          </button>
        ),
      };
  return (
    <Page {...titleButtons} title={<img alt="汀语" className={styles.logo} src={logo} />}>
      <Banners />
      <NoticeMarqueeWidget />
      <ActionImageBar goMainAppIndex={goMainAppIndex} />
      <HomeTabs goMainAppIndex={goMainAppIndex} />
    </Page>
  );
};
