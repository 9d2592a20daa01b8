import { LotteryInfo } from './LotteryInfo';
import type { LotteryOffer } from './LotteryOffer';

const { FREQUENCY_HIGH, FREQUENCY_LOW } = LotteryInfo;

const lottery = (
  id: number,
  name: string,
  code: string,
  icon: string,
  frequencyRemark: string,
  types: readonly string[],
  frequency = FREQUENCY_HIGH,
): LotteryInfo => ({
  id,
  name,
  code,
  logo: `/lotteryicon/${icon}.png`,
  frequencyRemark,
  types,
  isOpenToday: false,
  sort: 0,
  frequency,
});

const listInfos: readonly LotteryInfo[] = [
  lottery(1033, '岚辉快3', 'ffk3', 'ffk3', '1分钟1期', ['k3']),
  lottery(1059, '大发快3', 'xffk3', 'ffk3', '1分钟1期', ['k3']),
  lottery(1062, '新澳门快3', 'xamffk3', 'ffk3', '1分钟1期', ['k3']),
  lottery(1061, 'AG快3', 'agffk3', 'ffk3', '1分钟1期', ['k3']),
  lottery(1060, 'PG快3', 'pgffk3', 'ffk3', '1分钟1期', ['k3']),
  lottery(1043, '岚辉五分快3', 'wfk3', 'wfk3', '5分钟1期', ['k3']),
  lottery(1044, '岚辉十分快3', 'shifk3', 'shifk3', '10分钟1期', ['k3']),
  lottery(1029, '岚辉分分彩', 'ffssc', 'ffssc', '1分钟1期', ['ssc']),
  lottery(1070, '大发时时彩', 'dfssc', 'ffssc', '1分钟1期', ['ssc']),
  lottery(1073, '新澳门时时彩', 'xamssc', 'ffssc', '1分钟1期', ['ssc']),
  lottery(1072, 'AG时时彩', 'agssc', 'ffssc', '1分钟1期', ['ssc']),
  lottery(1071, 'PG时时彩', 'pgssc', 'ffssc', '1分钟1期', ['ssc']),
  lottery(1027, '岚辉三分彩', 'sfssc', 'sfssc', '3分钟1期', ['ssc']),
  lottery(1042, '岚辉赛车', 'yfpk10', 'yfpk10', '1分钟1期', ['pk10']),
  lottery(1028, '岚辉PK拾', 'sfpk10', 'sfpk10', '3分钟1期', ['pk10']),
  lottery(1047, '岚辉飞艇', 'lhft', 'lhft', '5分钟1期', ['pk10']),
  lottery(1080, '分分新澳门', 'xamffhk6', 'xamhk6', '1分钟1期', ['klc']),
  lottery(1081, '时时新澳门', 'xamsshk6', 'xamhk6', '全天22期', ['klc']),
  lottery(1034, '岚辉六合彩', 'wfhk6', 'wfhk6', '5分钟1期', ['klc']),
  lottery(1022, '香港六合彩', 'hk6', 'hk6', '1周2期', ['klc', 'low'], FREQUENCY_LOW),
  lottery(1056, '新澳门六合彩', 'xamhk6', 'xamhk6', '全天1期', ['klc', 'low'], FREQUENCY_LOW),
  lottery(1048, '澳门六合彩', 'amhk6', 'amhk6', '全天1期', ['klc', 'low'], FREQUENCY_LOW),
  lottery(1045, '台湾六合彩', 'twhk6', 'twhk6', '1周2期', ['klc', 'low'], FREQUENCY_LOW),
  lottery(1050, '岚辉排列5', 'lhpl5', 'lhpl5', '1分钟1期', ['klc']),
  lottery(1046, '岚辉11选5', 'wf11x5', 'wf11x5', '5分钟1期', ['11x5']),
  lottery(1023, '幸运28', 'xy28', 'xy28', '2分钟1期', ['klc']),
  lottery(1025, '福彩3D', 'fc3d', 'fc3d', '全天1期', ['low'], FREQUENCY_LOW),
  lottery(1026, '排列3', 'pl3', 'pl3', '全天1期', ['low'], FREQUENCY_LOW),
  lottery(1049, '排列5', 'pl5', 'pl5', '全天1期', ['low'], FREQUENCY_LOW),
  lottery(1090, '七星彩', 'qxssc', 'qxc', '1周3期', ['low']),
];

/** The last entry of the home page's list. Opens the list of all games. */
const moreGames = lottery(0, '更多游戏', 'lottery_more', 'logo_more', '更多...', []);

const categoryTab = [
  { title: '全部', type: 'ALL' },
  { title: '快三', type: 'k3' },
  { title: '时时彩', type: 'ssc' },
  { title: 'PK拾', type: 'pk10' },
  { title: '十一选五', type: '11x5' },
  { title: '快乐彩', type: 'klc' },
  { title: '低频彩', type: 'low' },
] as const;

const longDragonTab: readonly { readonly text: string; readonly ids: readonly number[] }[] = [
  {
    text: '所有长龙',
    ids: [
      1033, 1043, 1044, 1029, 1027, 1042, 1028, 1047, 1023, 1050, 1059, 1060, 1061, 1062, 1070,
      1071, 1072, 1073, 1080, 1081, 1090,
    ],
  },
  { text: '快三', ids: [1033, 1043, 1044, 1059, 1060, 1061, 1062] },
  { text: '时时彩', ids: [1029, 1027, 1070, 1071, 1072, 1073] },
  { text: 'PK拾', ids: [1042, 1028, 1047] },
  { text: '快乐彩', ids: [1023, 1050, 1080, 1081] },
];

/** The lotteries built into the client, and the tabs that group them. */
export const LotteryData = {
  listInfos,
  categoryTab,
  longDragonTab,

  /** Returns the lotteries of a category tab, in table order. */
  filterByType: (lotteries: readonly LotteryInfo[], type: string): readonly LotteryInfo[] =>
    type === 'ALL' ? lotteries : lotteries.filter((info) => info.types.includes(type)),

  /** Returns the lotteries that the platform offers, and those on the home page. */
  applyOffers(offers: readonly LotteryOffer[]): {
    readonly lotteries: readonly LotteryInfo[];
    readonly homeLotteries: readonly LotteryInfo[];
  } {
    const offerById = new Map(offers.map((offer) => [offer.lotteryId, offer]));
    const lotteries = listInfos.flatMap((info) => {
      const offer = offerById.get(info.id);
      if (!offer) return [];
      return offer.showIndex ? { ...info, isOpenToday: offer.isOpenToday, sort: offer.sort } : info;
    });
    const homeLotteries = lotteries
      .filter((info) => offerById.get(info.id)?.showIndex)
      .sort((one, other) => one.sort - other.sort);
    return { lotteries, homeLotteries: [...homeLotteries, moreGames] };
  },
};
