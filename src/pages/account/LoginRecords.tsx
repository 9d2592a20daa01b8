import type { LoginLog } from '../../domain/account/LoginLog';
import { DateUtil } from '../../domain/time/DateUtil';
import { OauthApi } from '../../server/apis/OauthApi';
import { PagedList } from '../../ui/list/PagedList';
import { usePagedList } from '../../ui/list/usePagedList';
import { Page } from '../../ui/page/Page';
import styles from './LoginRecords.module.css';

const LoginRow = ({ id, loginTime, fromSource, loginLocal }: LoginLog) => (
  <div className={styles.row}>
    <span>登录时间：{DateUtil.formatDateTimeFromMilliseconds(loginTime)}</span>
    <span>设备：{fromSource}</span>
    <span>编号：{id}</span>
    <span>地区：{loginLocal}</span>
  </div>
);

/** When, with what and from where the account was logged in to. */
export const LoginRecords = () => {
  const list = usePagedList({
    fetch: (currentPage) => OauthApi.getLoginLogs({ currentPage, pageSize: 15 }),
    filter: '',
  });
  return (
    <Page title="登录记录">
      <PagedList list={list} renderRow={(login) => <LoginRow {...login} />} />
    </Page>
  );
};
