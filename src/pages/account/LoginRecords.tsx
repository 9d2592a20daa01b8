/*
 * Lists the account's logins, fetched from the server in pages of 15 and turned into row texts by
 * describeLogin. The record's id is both the list key and the number shown in the row.
 */
import type { LoginLog } from '../../domain/account/LoginLog';
import { DateUtil } from '../../domain/time/DateUtil';
import { OauthApi } from '../../server/apis/OauthApi';
import { RecordList } from '../../ui/list/RecordList';
import { Page } from '../../ui/page/Page';
import type { RecordTexts } from '../../ui/rows/RecordRow';

/**
 * Maps a record to texts without keeping state, so it can live outside the component.
 */
const describeLogin = ({ id, loginTime, fromSource, loginLocal }: LoginLog): RecordTexts => ({
  caption: `登录时间：${DateUtil.formatDateTimeFromMilliseconds(loginTime)}`,
  name: `设备：${fromSource}`,
  notes: [[`地区：${loginLocal}`, { text: `编号：${id}`, tone: 'quiet' }]],
});

/** Past logins with time, device and region. */
export const LoginRecords = () => (
  <Page>
    <RecordList
      fetch={(currentPage) => OauthApi.getLoginLogs({ currentPage, pageSize: 15 })}
      getKey={({ id }) => id}
      describe={describeLogin}
    />
  </Page>
);
