import type { YebConfig } from '../../../domain/savings/YebConfig';
import type { CustomVipInfo } from '../../../domain/vip/CustomVipInfo';
import { useOpenPage } from '../../../navigation/useOpenPage';
import { reloadBalance } from '../../../services/account/balance';
import { useAppState } from '../../../store/useAppState';
import { Icon, type IconPath } from '../../../ui/Icon';
import { iconYuan } from '../../../ui/icons/account';
import { iconMenu, iconRefresh } from '../../../ui/icons/common';
import { iconGift } from '../../../ui/icons/main';
import userHead from '../../../ui/pictures/user_head.svg';
import type { Load } from '../../../ui/useLoad';
import { VipIcon } from '../../../ui/VipIcon';
import { VipProgress } from '../vip/VipProgress';
import styles from './MyHeader.module.css';

const IconButton = (props: { label: string; icon: IconPath; onPress: () => void }) => (
  <button type="button" aria-label={props.label} className={styles.icon} onClick={props.onPress}>
    <Icon path={props.icon} />
  </button>
);

const Savings = ({ load: { value, error, reload } }: { readonly load: Load<YebConfig> }) => {
  if (value) return <b>{value.balance || '--'}</b>;
  if (error === undefined) return '加载中...';
  return (
    <button type="button" className={styles.retry} onClick={reload}>
      刷新
    </button>
  );
};

interface Props {
  readonly vip: Load<CustomVipInfo>;
  readonly savings: Load<YebConfig>;
}

/** The member's name and balances, and the progress to the next VIP level. */
export const MyHeader = ({ vip, savings }: Props) => {
  const nickName = useAppState((state) => state.authInfo?.nickName);
  const balance = useAppState((state) => state.userBalance)?.printString ?? '--';
  const openPage = useOpenPage();
  const openBalances = () => openPage('BalanceMore');
  const openVip = () => openPage('VipDetail');

  return (
    <header className={styles.header}>
      <img src={userHead} alt="" className={styles.avatar} />
      <div className={`${styles.line} ${styles.name}`}>
        <span>账号：</span>
        <b>{nickName}</b>
        <button type="button" className={styles.vip} onClick={openVip}>
          {vip.value ? <VipIcon level={vip.value.currentVipLv.levelNum} label="VIP" /> : 'VIP --'}
        </button>
        {(vip.value?.totalGiftMoney?.cent ?? 0) > 0 && (
          <IconButton label="VIP礼金" icon={iconGift} onPress={openVip} />
        )}
      </div>
      <div className={styles.line}>
        <button type="button" className={styles.balance} onClick={openBalances}>
          <span>余额：</span>
          <b>{balance}</b>
        </button>
        <IconButton label="刷新余额" icon={iconRefresh} onPress={reloadBalance} />
        <IconButton label="余额明细" icon={iconMenu} onPress={openBalances} />
      </div>
      <div className={styles.line}>
        <span className={styles.savings}>
          余额宝：
          <Savings load={savings} />
        </span>
        <IconButton label="余额宝" icon={iconYuan} onPress={() => openPage('YebMain')} />
      </div>
      <button type="button" className={styles.progress} onClick={vip.reload}>
        {vip.value ? (
          <VipProgress status={vip.value} />
        ) : vip.error === undefined ? (
          '加载中...'
        ) : (
          '加载失败，点击重试'
        )}
      </button>
    </header>
  );
};
