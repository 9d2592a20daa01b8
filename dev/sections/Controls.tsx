/*
 * Shows buttons, text fields, switches, checkboxes, status pages and action rows in their various
 * looks and states. The inputs are controlled and several share one state, so using one of them
 * moves the others too. That makes both the on and the off look visible at once.
 */
import { useState } from 'react';
import { Button } from '../../src/ui/Button';
import { Switch } from '../../src/ui/form/Switch';
import { TextField } from '../../src/ui/form/TextField';
import { ZuCheckbox } from '../../src/ui/form/ZuCheckbox';
import { Icon } from '../../src/ui/Icon';
import { iconLock, iconPerson, iconSettings, iconSignIn } from '../../src/ui/icons/account';
import { iconEyeClosed } from '../../src/ui/icons/common';
import { iconReceipt } from '../../src/ui/icons/main';
import { ErrorPage } from '../../src/ui/page/ErrorPage';
import { LoadingSpinKitWaveWidget } from '../../src/ui/page/LoadingSpinKitWaveWidget';
import { NoRecordPage } from '../../src/ui/page/NoRecordPage';
import { TitleBar } from '../../src/ui/page/TitleBar';
import { LineActionBar } from '../../src/ui/rows/LineActionBar';
import styles from './Controls.module.css';

/**
 * Holds all the state of the page. The error page and the first two action rows get callbacks that
 * do nothing, so pressing them changes nothing here.
 */
export const Controls = () => {
  // Shared by the two enabled account fields: text typed in one appears in the other. The disabled
  // field has a fixed empty value and doesn't follow.
  const [name, setName] = useState('');
  // The fault text depends on this alone. It shows while the password is empty, so also on the
  // first render, and goes with the first character typed.
  const [password, setPassword] = useState('');
  // Drives three switches and two checkboxes. The second switch and the second checkbox show the
  // opposite and negate what they report: turning that switch on reports true and stores false,
  // which turns the first one off. The first checkbox compares with true, so that anything else it
  // reports counts as off.
  const [isOn, setIsOn] = useState(true);
  // Three states: true, false and undefined, the last for the tristate checkbox. The final
  // checkbox shows the same mark but has no onChange, so it follows the one before it and can't
  // change the value itself.
  const [mark, setMark] = useState<boolean | undefined>(true);
  return (
    <div className={styles.list}>
      <TitleBar title="控件与状态" right={<button type="button">退出</button>} />
      <div className={styles.row}>
        <Button>确定</Button>
        <Button isBusy>确定</Button>
        <Button disabled>确定</Button>
        <Button look="outlined">刷新</Button>
      </div>
      <div className={styles.row}>
        <Button look="second">立即注册</Button>
        <Button look="third">免费试玩</Button>
        <Button look="quiet">清空</Button>
      </div>
      <Button isBig>登录</Button>
      <div className={styles.row}>
        <TextField hint="会员账号" value={name} onChange={setName} />
        <TextField hint="全体禁言" value="" disabled onChange={setName} />
      </div>
      <TextField hint="会员账号" icon={iconPerson} value={name} onChange={setName} />
      <TextField
        hint="登录密码"
        icon={iconLock}
        type="password"
        value={password}
        fault={password ? undefined : '请输入密码'}
        end={
          <button type="button" aria-label="显示密码">
            <Icon path={iconEyeClosed} />
          </button>
        }
        onChange={setPassword}
      />
      <div className={styles.row}>
        <Switch label="购彩助手" value={isOn} onChange={setIsOn} />
        <Switch label="购彩助手" value={!isOn} onChange={(value) => setIsOn(!value)} />
        <ZuCheckbox
          label="同意"
          value={isOn}
          onChange={(value) => setIsOn(value === true)}
          materialTapTargetSize="padded"
        />
        <ZuCheckbox
          label="同意"
          value={!isOn}
          onChange={(value) => setIsOn(!value)}
          materialTapTargetSize="shrinkWrap"
        />
        <ZuCheckbox
          label="全部"
          value={mark}
          tristate
          onChange={setMark}
          materialTapTargetSize="shrinkWrap"
        />
        <ZuCheckbox label="全部" value={mark} materialTapTargetSize="shrinkWrap" />
      </div>
      <div className={styles.row}>
        <div className={styles.place}>
          <LoadingSpinKitWaveWidget />
        </div>
        <div className={styles.place}>
          <NoRecordPage text="没有找到相关的记录" />
        </div>
      </div>
      <div className={styles.place}>
        <ErrorPage text="网络链接请求超时..." buttonText="重新连接" callBack={() => {}} />
      </div>
      <div>
        <LineActionBar icon={iconReceipt} text="投注记录" onClicked={() => {}} />
        <LineActionBar icon={iconSignIn} text="推荐好友" dot="礼金" onClicked={() => {}} />
        <LineActionBar
          icon={iconSettings}
          text="购彩助手"
          rightButton={<Switch value={isOn} onChange={setIsOn} />}
        />
      </div>
    </div>
  );
};
