import { Paginator } from '../../src/domain/paging/Paginator';
import { FilterTabs } from '../../src/ui/list/FilterTabs';
import { ProviderTabs } from '../../src/ui/list/ProviderTabs';
import { RecordList } from '../../src/ui/list/RecordList';
import { GameTypePage } from '../../src/ui/page/GameTypePage';
import styles from './Lists.module.css';

const fetchBets = async (page: number, outcome: string) => {
  await new Promise((resolve) => setTimeout(resolve, 300));
  const data = Array.from({ length: 15 }, (_, index) => ({ id: page * 100 + index, outcome }));
  return { data, paginator: { ...Paginator.initial, hasNextPage: page < 3, nextPage: page + 1 } };
};

const bets = (
  <FilterTabs labels={{ won: '已中奖', lost: '未中奖' }}>
    {(outcome) => (
      <RecordList
        fetch={(page) => fetchBets(page, outcome)}
        getKey={({ id }) => String(id)}
        describe={({ id }) => ({
          caption: `订单号：${id}`,
          name: '岚辉快3',
          money: { text: '-2.00元', tone: 'out' },
        })}
      />
    )}
  </FilterTabs>
);

/** Records by kind of game and by tab. */
export const RecordTabs = () => (
  <div className={styles.box}>
    <GameTypePage
      contents={{
        lottery: bets,
        redpacket: '红包',
        video: '视讯',
        electronic: <ProviderTabs kind="electronic">{(provider) => provider}</ProviderTabs>,
        chess: '棋牌',
        sports: '体育',
      }}
    />
  </div>
);
