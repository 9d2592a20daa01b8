import type { AuthInfo } from '../../domain/account/AuthInfo';
import { isRestrictedAccount } from '../../domain/account/accountType';
import { fillPlaceholders } from '../../domain/text/fillPlaceholders';
import { DateUtil } from '../../domain/time/DateUtil';
import { RouteHelper } from '../../navigation/RouteHelper';
import { claimCommission, commission } from '../../services/account/commission';
import { agentSettings } from '../../services/platformSettings';
import { useAppState } from '../../store/useAppState';
import { Button } from '../../ui/Button';
import { showToast } from '../../ui/dialog/showToast';
import { Icon } from '../../ui/Icon';
import { iconForward } from '../../ui/icons/common';
import { ExpiredLogin } from '../../ui/page/ExpiredLogin';
import { Failure } from '../../ui/page/Failure';
import { Page } from '../../ui/page/Page';
import { PulledPage } from '../../ui/page/PulledPage';
import { usePayment } from '../../ui/payment/usePayment';
import { LineActionBar } from '../../ui/rows/LineActionBar';
import { LineSection } from '../../ui/rows/LineSection';
import { openShares } from '../../ui/share/Shares';
import { useShared } from '../../ui/useShared';
import { useToday } from '../../ui/useToday';
import styles from './FriendIndex.module.css';

interface FigureProps {
  readonly label: string;
  /** Undefined until the server has answered. */
  readonly value: string | number | undefined;
}

const Figure = ({ label, value = '--' }: FigureProps) => (
  <span className={styles.figure}>
    {label}
    <b data-faint={!Number(value)}>{value}</b>
  </span>
);

const openUsers = (startDate?: string) => RouteHelper.pushWidget('FriendUsers', { startDate });
const openLogs = (startDate?: string) =>
  RouteHelper.pushWidget('FriendBrokerageLog', { list: 'logs', startDate });
const openClaims = () => RouteHelper.pushWidget('FriendBrokerageLog', { list: 'history' });
const openExplanation = () =>
  RouteHelper.pushWidget(
    'WebViewPage',
    { title: '推荐礼金说明', path: '/brokerage/explain.html' },
    { needAuth: true },
  );

/** Joins requests that are already pending. */
const refresh = () => {
  commission.load();
  agentSettings.load();
};

const AgentHome = ({ nickName, userType }: AuthInfo) => {
  const today = DateUtil.formatDate(useToday());
  const summary = useShared(commission);
  const settings = useShared(agentSettings);
  const texts = settings.value;
  const error = summary.error ?? settings.error;
  const figures = summary.value;
  const { run: claim, isBusy } = usePayment(claimCommission, {
    onPlaced: ({ message }) => showToast(message, 'long'),
  });

  /** Restricted accounts can't open anything about friends. */
  const unlessClosed = (open: () => unknown) => () => {
    if (isRestrictedAccount(userType?.code ?? 0)) showToast('用户已关闭查看详情', 'long');
    else open();
  };
  const details = [
    ['今日礼金', figures?.todayBrokerageMoney, () => openLogs(today)],
    ['本月礼金', figures?.lastMonthBrokerageMoney, () => openLogs()],
    ['今日新增', figures?.todayUserCount, () => openUsers(today)],
    ['好友总数', figures?.totalUserCount, () => openUsers()],
  ] as const;
  const menu = [
    ['我的好友列表', () => openUsers()],
    ['好友投注明细', () => RouteHelper.pushWidget('FriendOrderIndex')],
    ['推荐礼金明细', () => openLogs()],
  ] as const;

  return (
    <PulledPage isLoading={summary.isLoading || settings.isLoading} onRefresh={refresh}>
      {error !== undefined && <Failure error={error} isLine onRetry={refresh} />}
      <section className={styles.sums}>
        <div className={styles.lead}>
          <Figure label="礼金余额" value={figures?.canReceiveBrokerageMoney} />
          <button
            disabled={!(Number(figures?.canReceiveBrokerageMoney) > 0) || isBusy}
            onClick={claim}
            type="button"
          >
            领取
          </button>
        </div>
        <div>
          <Figure label="历史总额" value={figures?.totalBrokerageMoney} />
          <button onClick={unlessClosed(openClaims)} type="button">
            明细
          </button>
        </div>
      </section>
      <section className={styles.details}>
        {details.map(([label, value, open]) => (
          <button key={label} onClick={unlessClosed(open)} type="button">
            <Figure label={label} value={value} />
            <Icon path={iconForward} size={54} />
          </button>
        ))}
      </section>
      <div className={styles.actions}>
        <Button
          disabled={!texts}
          onClick={unlessClosed(() => {
            const { spreadCopyText = '', url = '' } = texts ?? {};
            openShares({ text: fillPlaceholders(spreadCopyText, { url }), url });
          })}
        >
          立即推荐好友
        </Button>
        <Button
          disabled={!texts}
          look="outlined"
          onClick={unlessClosed(() => {
            const { registerCopyText = '', url = '' } = texts ?? {};
            RouteHelper.pushWidget('FriendAddUser', { registerCopyText, url });
          })}
        >
          帮助好友开户
        </Button>
      </div>
      <LineSection>
        {menu.map(([text, open]) => (
          <LineActionBar key={text} onClicked={unlessClosed(open)} text={text} />
        ))}
      </LineSection>
      <LineSection>
        <LineActionBar onClicked={openExplanation} text="推荐礼金说明" />
      </LineSection>
      <p className={styles.introduction}>
        {texts && fillPlaceholders(texts.introduction, { url: texts.url, account: nickName })}
      </p>
    </PulledPage>
  );
};

/** The agent's home page: commission from friends' bets, and ways to invite more friends. */
export const FriendIndex = () => {
  const authInfo = useAppState((state) => state.authInfo);
  if (authInfo?.sid) return <AgentHome {...authInfo} />;
  return (
    <Page>
      <ExpiredLogin />
    </Page>
  );
};
