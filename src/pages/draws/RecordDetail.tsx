/*
 * Pages backwards through a lottery's draws, using the last loaded row as the cursor.
 * `usePagedList` hands the rows it has to `fetchDraws`, which asks the server for what follows
 * them and decides whether there is more. The countdown bar in the footer gets the list's
 * `refresh`, and the title icon leads to the chart of the same lottery.
 */
import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import type { LotteryOpenResult } from '../../domain/lottery/LotteryOpenResult';
import type { PageResult } from '../../domain/paging/PageResult';
import { Paginator } from '../../domain/paging/Paginator';
import { DateUtil } from '../../domain/time/DateUtil';
import type { PageArgs } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { LotteryResultApi } from '../../server/apis/LotteryResultApi';
import { iconChart } from '../../ui/icons/common';
import { PagedList } from '../../ui/list/PagedList';
import { usePagedList } from '../../ui/list/usePagedList';
import { CountDownBottomBar } from '../../ui/lottery/CountDownBottomBar';
import { OpenCodeBalls } from '../../ui/lottery/OpenCodeBalls';
import { Page } from '../../ui/page/Page';
import { TitleIcon } from '../../ui/page/TitleBar';
import styles from './RecordDetail.module.css';

/** Loads the draws before the last one shown. The server has no page numbers: an empty page is the last one. */
const fetchDraws = async (
  { id }: LotteryInfo,
  rows: readonly LotteryOpenResult[],
): Promise<PageResult<LotteryOpenResult>> => {
  // The cursor is the `expect` of the last row, so the rows must stay in the server's order.
  // Before the first page there is no last row, and the fallback is sent instead.
  const endExpect = rows.at(-1)?.expect ?? '';
  const data = await LotteryResultApi.getLotteryResultPage({ lotteryId: id, endExpect });
  // The end shows only one request late: if 40 draws came in pages of 20, the requests would
  // return 20, 20 and 0 rows, and the third would stop the paging.
  return { data, paginator: { ...Paginator.initial, hasNextPage: data.length > 0 } };
};

/** The past draws of a lottery. */
export const RecordDetail = ({ lottery }: PageArgs<'RecordDetail'>) => {
  const list = usePagedList<LotteryOpenResult>({
    fetch: (_page, _filter, rows) => fetchDraws(lottery, rows),
    // A draw is identified by its `expect`, the same value that serves as the cursor.
    getKey: ({ expect }) => expect,
  });
  return (
    <Page
      right={
        <TitleIcon
          icon={iconChart}
          label="走势图"
          onClick={() => RouteHelper.pushWidget('TrendIndex', { lottery })}
        />
      }
      footer={<CountDownBottomBar lotteryInfo={lottery} onRefresh={list.refresh} />}
    >
      <PagedList
        list={list}
        emptyText=""
        renderRow={({ expect, realOpentime, listOpenCodeSplit }) => (
          <div className={styles.draw}>
            <b>第{expect}期开奖</b>
            <time>
              {realOpentime !== undefined && DateUtil.formatDateTimeFromMilliseconds(realOpentime)}
            </time>
            <OpenCodeBalls lotteryId={lottery.id} balls={listOpenCodeSplit} />
          </div>
        )}
      />
    </Page>
  );
};
