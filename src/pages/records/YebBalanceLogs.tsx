/*
 * Narrows the savings ledger by two choices, the kind of entry in the tabs and the period in the
 * title menu. The kind reaches the request through the closure, while the period goes in as the
 * list's `filter` and comes back as the second argument of `fetch`. The period is held above the
 * tabs, so it stays when another tab is chosen.
 */
import { useState } from 'react';
import type { YebLog } from '../../domain/savings/YebLog';
import { DateUtil } from '../../domain/time/DateUtil';
import { YebApi } from '../../server/apis/YebApi';
import { FilterTabs } from '../../ui/list/FilterTabs';
import { RecordList } from '../../ui/list/RecordList';
import { Page } from '../../ui/page/Page';
import { TitleMenu } from '../../ui/page/TitleMenu';
import type { RecordTexts } from '../../ui/rows/RecordRow';

const today = { text: '今天', value: 'today' } as const;
/**
 * `as const` keeps the values literal, so the type of the `period` state can be derived from this
 * list.
 */
const periods = [
  today,
  { text: '昨天', value: 'yesterday' },
  { text: '七日', value: 'sevenDays' },
] as const;

const kinds = { '': '全部', YEB_TRANSFER_IN: '转入', YEB_TRANSFER_OUT: '转出', YEB_PROFIT: '收益' };

/**
 * The sign picks the tone: 12.50 is won, while -3.20 and 0 are out.
 */
const describeChange = ({
  remark,
  changeMoney,
  currentMoney,
  createdTime,
}: YebLog): RecordTexts => ({
  name: remark,
  money: { text: changeMoney && `${changeMoney}元`, tone: Number(changeMoney) > 0 ? 'won' : 'out' },
  notes: [
    [
      DateUtil.formatDateTimeFromMilliseconds(createdTime),
      { text: currentMoney && `账户余额(${currentMoney})`, tone: 'quiet' },
    ],
  ],
});

/** The ledger of the savings balance. */
export const YebBalanceLogs = () => {
  const [period, setPeriod] = useState<(typeof periods)[number]>(today);
  return (
    <Page right={<TitleMenu current={period} entries={periods} onChoose={setPeriod} />}>
      <FilterTabs labels={kinds}>
        {(logType) => (
          <RecordList
            fetch={(currentPage, timelineType) =>
              YebApi.getBalanceLogs({ currentPage, pageSize: 15, logType, timelineType })
            }
            filter={period.value}
            describe={describeChange}
          />
        )}
      </FilterTabs>
    </Page>
  );
};
