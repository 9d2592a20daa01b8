import { RouteHelper } from '../../navigation/RouteHelper';
import { savings } from '../../services/account/savings';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/Icon';
import { iconInfo } from '../../ui/icons/common';
import { Failure } from '../../ui/page/Failure';
import { Page } from '../../ui/page/Page';
import { LineTitleBar } from '../../ui/rows/LineTitleBar';
import { useShared } from '../../ui/useShared';
import styles from './YebMain.module.css';

/** The savings page: balance, interest, and links to transfers in and out. */
export const YebMain = () => {
  const { value, error, reload } = useShared(savings);
  const unknown = value || error !== undefined ? '--' : '加载中...';
  return (
    <Page
      right={
        <button onClick={() => RouteHelper.pushWidget('YebBalanceLogs')} type="button">
          资金明细
        </button>
      }
    >
      <header className={styles.header}>
        <p>总金额(元)</p>
        <b>{value?.balance || unknown}</b>
        <p className={styles.today}>今日收益：{value?.todayProfit || unknown}元</p>
      </header>
      {error !== undefined && <Failure error={error} isLine onRetry={reload} />}
      <section className={styles.card}>
        <dl>
          <div>
            <dt>近七日收益</dt>
            <dd>{value?.sevenDaysProfit || unknown}元</dd>
          </div>
          <div>
            <dt>年化收益率</dt>
            <dd>{value?.yearFixedRate || unknown}%</dd>
          </div>
        </dl>
        <Button isBig look="outlined" onClick={() => RouteHelper.pushWidget('TransferOut')}>
          转出
        </Button>
        <Button isBig onClick={() => RouteHelper.pushWidget('TransferIn')}>
          转入
        </Button>
      </section>
      {value?.disableProfit && (
        <p className={styles.notice}>
          <Icon path={iconInfo} size={60} />
          该账户已被禁止派息，余额宝将不会再获得任何收益
        </p>
      )}
      <LineTitleBar title="余额宝说明" />
      <p className={styles.introduction}>{value?.introduction ?? unknown}</p>
    </Page>
  );
};
