/*
 * Shows the changes of the balance as a list under one tab per kind of entry. The key of the
 * chosen tab goes to the server as `logType`, and each entry that comes back is turned into row
 * texts by `describeChange`, which touches no state.
 */
import type { BalanceLog } from '../../domain/money/BalanceLog';
import { OauthApi } from '../../server/apis/OauthApi';
import { FilterTabs } from '../../ui/list/FilterTabs';
import { RecordList } from '../../ui/list/RecordList';
import { Page } from '../../ui/page/Page';
import type { RecordTexts } from '../../ui/rows/RecordRow';

const kinds = { ALL: '全部', BETTING: '投注', CASH_GIFT: '礼金', OTHER: '其他' };

/**
 * The `&&` passes an empty amount on as it is, so the unit never stands alone, while 12.50 becomes
 * 12.50元.
 */
const describeChange = ({ changeMoney, currentMoney, ...log }: BalanceLog): RecordTexts => ({
  caption: `订单号：${log.orderId}`,
  time: log.createdTime,
  name: log.remark,
  money: { text: changeMoney && `${changeMoney}元`, tone: 'won' },
  notes: [
    [
      currentMoney && `余额：${currentMoney}元`,
      { text: log.logType?.descrip ?? '', tone: 'quiet' },
    ],
  ],
});

/** The ledger of the member's balance. */
export const BalanceRecordLogs = () => (
  <Page>
    <FilterTabs labels={kinds}>
      {(logType) => (
        <RecordList
          fetch={(currentPage) => OauthApi.getBalanceLogs({ currentPage, pageSize: 15, logType })}
          getKey={({ id }) => id}
          describe={describeChange}
        />
      )}
    </FilterTabs>
  </Page>
);
