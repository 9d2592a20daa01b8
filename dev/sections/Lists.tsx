/*
 * Runs paged lists against a made-up server whose answers may be short, long, slow, empty or
 * failing. The chosen kind goes to usePagedList as its filter, and fetchRows looks up the size and
 * delay for it. The same kinds appear under a TabBar that switches one list, in two looks, and
 * under Tabs with a list for each tab. Two search boxes at the top show what they report.
 */
import { useState } from 'react';
import { Paginator } from '../../src/domain/paging/Paginator';
import { PagedList } from '../../src/ui/list/PagedList';
import { TabBar } from '../../src/ui/list/TabBar';
import { Tabs } from '../../src/ui/list/Tabs';
import { usePagedList } from '../../src/ui/list/usePagedList';
import { SearchBox } from '../../src/ui/pickers/SearchBox';
import styles from './Lists.module.css';

const sleep = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Every kind of answer that a list can get, under the name of its tab. */
const kinds = {
  三页: { rows: 45, pageSize: 15, delay: 300 },
  千条: { rows: 1000, pageSize: 1000, delay: 50 },
  很慢: { rows: 20, pageSize: 20, delay: 1200 },
  没有: { rows: 0, pageSize: 15, delay: 300 },
  失败: { rows: -1, pageSize: 15, delay: 300 },
  断续: { rows: 30, pageSize: 15, delay: 300 },
} as const;
/**
 * Derived from the keys, so a new entry in kinds gets its tab and its type without further
 * changes.
 */
type Kind = keyof typeof kinds;
const tabs = (Object.keys(kinds) as Kind[]).map((kind) => ({ value: kind, label: kind }));

/**
 * Shared by all the lists of the page, so requests of one list move the count for the others.
 */
let calls = 0;

const fetchRows = async (page: number, kind: Kind) => {
  calls += 1;
  // Kept before the wait, since other requests can raise calls in the meantime.
  const call = calls;
  const { rows, pageSize, delay } = kinds[kind];
  await sleep(delay);
  // A negative row count stands for failure on every request. The on-and-off kind fails on even
  // calls: with no other list loading, request 1 succeeds, 2 fails and a retry as 3 succeeds.
  if (rows < 0 || (kind === '断续' && call % 2 === 0)) throw new Error('lost');
  // Pages count from 1. For 45 rows in pages of 15, page 3 starts at 30, holds 15 rows labelled 31
  // to 45, and has no next page because 30 + 15 isn't below 45.
  const first = (page - 1) * pageSize;
  // The last page may be shorter, and with 0 rows the first page is empty.
  const count = Math.min(pageSize, rows - first);
  return {
    data: Array.from({ length: count }, (_, index) => `${kind} ${first + index + 1}`),
    paginator: {
      ...Paginator.initial,
      hasNextPage: first + count < rows,
      nextPage: page + 1,
      totalCount: rows,
    },
  };
};

const List = ({ kind, look }: { kind: Kind; look: 'quiet' | 'loud' }) => {
  // The row text can be the key because the numbers run on across pages and never repeat within a
  // kind.
  const list = usePagedList({ fetch: fetchRows, filter: kind, getKey: (row) => row });
  return (
    <PagedList
      header={<p className={styles.caption}>共{list.paginator.totalCount}条</p>}
      list={list}
      look={look}
      renderRow={(row, index) => (
        <div className={index % 7 === 3 ? `${styles.row} ${styles.tall}` : styles.row}>
          <span>{row}</span>
          <button
            onClick={() => list.editRows((rows) => rows.filter((other) => other !== row))}
            type="button"
          >
            删除
          </button>
        </div>
      )}
    />
  );
};

/**
 * The List has no key, so it stays mounted when the kind changes and only its filter differs.
 */
const Switched = ({ look }: { look: 'quiet' | 'loud' }) => {
  const [kind, setKind] = useState<Kind>('三页');
  return (
    <>
      <TabBar onSelect={setKind} selected={kind} tabs={tabs} />
      <List kind={kind} look={look} />
    </>
  );
};

export const Lists = () => {
  const [search, setSearch] = useState('');
  // Collects each text that the live box reports. The updater form keeps earlier entries even when
  // several reports arrive before a render.
  const [searches, setSearches] = useState<readonly string[]>([]);
  return (
    <>
      <SearchBox callSearch={setSearch} />
      <output>{search}</output>
      <SearchBox
        callSearch={(text) => setSearches((earlier) => [...earlier, text])}
        hint="搜索"
        isLive
      />
      <output aria-label="每次变化">{searches.join('|')}</output>
      <div className={styles.box} data-testid="quiet">
        <Switched look="quiet" />
      </div>
      <div className={styles.box} data-testid="loud">
        <Switched look="loud" />
      </div>
      <div className={styles.box} data-testid="tabs">
        <Tabs
          tabs={tabs.map((tab) => ({
            ...tab,
            content: <List kind={tab.value} look="quiet" />,
            isKept: true,
          }))}
        />
      </div>
    </>
  );
};
