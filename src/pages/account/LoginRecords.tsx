import { DateUtil } from '../../domain/time/DateUtil';
import { OauthApi } from '../../server/apis/OauthApi';
import { PagedList } from '../../ui/list/PagedList';
import { usePagedList } from '../../ui/list/usePagedList';
import { Page } from '../../ui/page/Page';
import { RecordRow } from '../../ui/rows/RecordRow';

/** When, with what and from where the account was logged in to. */
export const LoginRecords = () => {
  const list = usePagedList({
    fetch: (currentPage) => OauthApi.getLoginLogs({ currentPage, pageSize: 15 }),
    getKey: ({ id }) => id,
  });
  return (
    <Page>
      <PagedList
        list={list}
        renderRow={({ id, loginTime, fromSource, loginLocal }) => (
          <RecordRow
            caption={`登录时间：${DateUtil.formatDateTimeFromMilliseconds(loginTime)}`}
            name={`设备：${fromSource}`}
            notes={[[`地区：${loginLocal}`, { text: `编号：${id}`, tone: 'quiet' }]]}
          />
        )}
      />
    </Page>
  );
};
