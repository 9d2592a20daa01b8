/*
 * Lists links to the security pages, a switch for the floating menu and a button for logging out.
 * The rows are plain data built by listRows, and only the dynamic code row depends on a setting.
 * The switch works on a shared observable, so the choice reaches whatever else subscribes to it.
 */
import { RouteHelper } from '../../navigation/RouteHelper';
import { HOME } from '../../navigation/tabs';
import { floatingMenu } from '../../services/floatingMenu';
import { googleCodeSettings } from '../../services/platformSettings';
import { useObservable } from '../../store/useObservable';
import { Button } from '../../ui/Button';
import { Switch } from '../../ui/form/Switch';
import { iconLock, iconPhone, iconShield } from '../../ui/icons/account';
import { iconCart } from '../../ui/icons/betting';
import { iconClock, iconInfo } from '../../ui/icons/common';
import { iconWallet } from '../../ui/icons/main';
import { Page } from '../../ui/page/Page';
import { LineActionBar } from '../../ui/rows/LineActionBar';
import { type MenuRow, MenuRows } from '../../ui/rows/MenuRows';
import { useShared } from '../../ui/useShared';
import styles from './MySettings.module.css';
import { confirmLogOut } from './shared/confirmLogOut';

/**
 * Rows without isShown have no condition. The order here is the order on the page.
 */
const listRows = (hasDynamicCode: boolean): readonly MenuRow[] => [
  { icon: iconLock, text: '修改登录密码', page: 'UpdatePassword' },
  { icon: iconWallet, text: '修改提款密码', page: 'UpdateWithdrawPassword' },
  {
    icon: iconShield,
    text: '绑定动态验证码',
    page: 'DynamicCaptchaSettings',
    isShown: hasDynamicCode,
  },
  { icon: iconClock, text: '登录记录', page: 'LoginRecords' },
  { icon: iconPhone, text: '登记/修改手机号', page: 'BindPhone' },
  { icon: iconInfo, text: '版本信息', page: 'About' },
];

/** Shows or hides the floating menu of the main screen, and remembers the choice. */
const FloatingMenuSwitch = () => {
  // No local copy is kept: the switch writes to floatingMenu, and the subscription renders the new
  // value.
  const isShown = useObservable(floatingMenu);
  return (
    <LineActionBar
      icon={iconCart}
      text="购彩助手"
      rightButton={<Switch value={isShown} onChange={floatingMenu.set} />}
    />
  );
};

/** The account's security settings. */
export const MySettings = () => {
  // False while the settings load or if they are missing, so the row appears only once the
  // server's setting allows it.
  const hasDynamicCode = useShared(googleCodeSettings).value?.openDynamicCaptcha ?? false;
  return (
    <Page>
      <MenuRows rows={listRows(hasDynamicCode)} />
      <FloatingMenuSwitch />
      <div className={styles.end}>
        <Button
          isBig
          onClick={() => confirmLogOut(() => RouteHelper.pushWidget('MainApp', { index: HOME }))}
        >
          退出登录
        </Button>
      </div>
    </Page>
  );
};
