import { describe, expect, it } from 'vitest';
import { findLotteryFamily } from '../lottery/LotteryFamily';
import type { LotteryInfo } from '../lottery/LotteryInfo';
import type { RowBar, SubPlayMode } from '../playmodes/PlayMode';
import { loadCatalogue } from '../playmodes/PlayModeData';
import { computePrepareOrder } from './computePrepareOrder';
import { PrepareOrder } from './PrepareOrder';
import { Selection } from './Selection';
import { selectOneBetByRandom } from './selectOneBetByRandom';
import { tapBar } from './tapBar';

const lottery = (id: number) => ({ id, code: `code${id}` }) as LotteryInfo;

/** Prices a sub play mode: 9.8 for itself; 2, 3, 4 … for its bars; 20, 30, 40 … by the number of selected bars. */
const price = (sub: SubPlayMode): SubPlayMode => ({
  ...sub,
  bonus: 9.8,
  userBonus: 4.5,
  selectRowList: sub.selectRowList.map((row) => ({
    ...row,
    ...(row.bonus && { bonus: row.bonus.map((_, index) => (index + 2) * 10) }),
    rowBars: row.rowBars.map((bar, index) => ({ ...bar, bonus: index + 2 })),
  })),
});

/** One lottery for each catalogue. */
const lotteryIds = [
  1004, 1050, 1090, 1049, 1022, 1048, 1034, 1000, 1046, 1005, 1025, 1014, 1010, 1023,
];
const subPlayModes = new Map(
  await Promise.all(
    lotteryIds.map(async (id) => {
      const catalogue = await loadCatalogue(id);
      return [id, catalogue.flatMap((mode) => mode.subPlayModelList).map(price)] as const;
    }),
  ),
);

/** Pseudo-random numbers, the same in every run. */
const seedRandom = (seed: number) => () => {
  seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0;
  return seed / 2 ** 32;
};

/* Every bet written out, to check the formulas against. */
type Bar = Pick<RowBar, 'text' | 'bonus'>;
type Bets = readonly (readonly Bar[])[];

const combine = ([first, ...others]: readonly Bar[], size: number): Bets => {
  if (size === 0) return [[]];
  if (!first) return [];
  return [...combine(others, size - 1).map((bet) => [first, ...bet]), ...combine(others, size)];
};
const multiply = (lists: readonly Bets[]): Bets =>
  lists.reduce<Bets>(
    (bets, list) => bets.flatMap((bet) => list.map((end) => [...bet, ...end])),
    [[]],
  );
const hasRepeat = (bet: readonly Bar[]) => new Set(bet.map(({ text }) => text)).size < bet.length;
const addUp = (row: readonly Bar[], isBet: (a: string, b: string, c: string) => boolean): Bets => {
  const digit = combine(
    [...'0123456789'].map((text) => ({ text })),
    1,
  );
  const triples = multiply([digit, digit, digit]).filter(
    ([a, b, c]) => a && b && c && isBet(a.text, b.text, c.text),
  );
  return row.flatMap((sum) =>
    triples.filter(
      (bet) => bet.reduce((total, { text }) => total + Number(text), 0) === Number(sum.text),
    ),
  );
};

type ListBets = (rows: Bets, sub: SubPlayMode) => Bets;
const all = (rows: Bets) => multiply(rows.map((row) => combine(row, 1)));
const each = (rows: Bets) => combine(rows.flat(), 1);
const distinct = (rows: Bets) => all(rows).filter((bet) => !hasRepeat(bet));
const straight: ListBets = (rows, sub) => (sub.canRepeat === false ? distinct(rows) : all(rows));
const group =
  (size: number) =>
  ([row = []]: Bets) =>
    combine(row, size);
const pairs = ([row = []]: Bets) =>
  combine(row, 2).flatMap(([a, b]) =>
    a && b
      ? [
          [a, a, b],
          [a, b, b],
        ]
      : [],
  );
const whole =
  (least: number) =>
  ([row = []]: Bets) =>
    row.length < least ? [] : [row];
const some = (size: number) => (rows: Bets) =>
  combine(
    rows.map((_, index) => ({ text: String(index) })),
    size,
  ).flatMap((chosen) => all(chosen.map(({ text }) => rows[Number(text)] ?? [])));
const besides =
  (size: number) =>
  ([ones = [], others = []]: Bets) =>
    multiply([combine(ones, 1), combine(others, size)]).filter((bet) => !hasRepeat(bet));
const banked =
  (size: number) =>
  ([bankers = [], drags = []]: Bets) =>
    bankers.length === 0 ? [] : multiply([[bankers], combine(drags, size - bankers.length)]);

/** Family and code, the listing of its bets, and the number of positions that each bet covers. */
const listings: readonly (readonly [RegExp, ListBets, number?])[] = [
  [/^SSC (dwd_dwd|lm_.*|bdw_.*ym)$/, each],
  [/^SSC (wx|sx)_zxfs$/, all],
  [/^SSC (hs|qs|qe)_zxfs$/, straight],
  [/^SSC (hs|qs)_zsfs$/, pairs],
  [/^SSC (hs_zlfs|qs_zlfs|bdw_wxsm)$/, group(3)],
  [/^SSC (qe_zuxfs|bdw_.*em)$/, group(2)],
  [/^SSC rxe_zxfs$/, some(2)],
  [/^SSC rxs_zxfs$/, some(3)],
  [/^SSC rxsi_zxfs$/, some(4)],
  [/^SSC rxe_zuxfs$/, group(2), 2],
  [/^SSC rxs_zsfs$/, pairs, 3],
  [/^SSC rxs_zlfs$/, group(3), 3],
  [/^SSC rxsi_zx24$/, group(4), 4],
  [/^SSC rxsi_zx12$/, besides(2), 4],
  [/^SSC rxsi_zx6$/, group(2), 4],
  [/^SSC rxsi_zx4$/, besides(1), 4],
  [/^B11x5 (dwd_.*|lm_.*|bdw_.*|rxfs_rxyzy)$/, each],
  [/^B11x5 .*_zxfs$/, distinct],
  [/^B11x5 (.e_zuxfs|rxfs_rxeze)$/, group(2)],
  [/^B11x5 (.s_zuxfs|rxfs_rxszs)$/, group(3)],
  [/^B11x5 rxfs_rxsizsi$/, group(4)],
  [/^B11x5 rxfs_rxwzw$/, group(5)],
  [/^B11x5 rxfs_rxlzw$/, group(6)],
  [/^B11x5 rxfs_rxqzw$/, group(7)],
  [/^B11x5 rxfs_rxbzw$/, group(8)],
  [/^B11x5 (.e_zuxdt|rxdt_rxeze)$/, banked(2)],
  [/^B11x5 (.s_zuxdt|rxdt_rxszs)$/, banked(3)],
  [/^B11x5 rxdt_rxsizsi$/, banked(4)],
  [/^B11x5 rxdt_rxwzw$/, banked(5)],
  [/^B11x5 rxdt_rxlzw$/, banked(6)],
  [/^B11x5 rxdt_rxqzw$/, banked(7)],
  [/^B11x5 rxdt_rxbzw$/, banked(8)],
  [/^HK6 (tm|sb|zm|tws|txzxyxzx|liangmian)_/, each],
  [/^HK6 hx_/, whole(2)],
  [/^HK6 (lxlw_e.*|lm_eqz|lm_ezt|lm_tc)$/, group(2)],
  [/^HK6 (lxlw_s(lx|wp)|lm_sqz|lm_sze)$/, group(3)],
  [/^HK6 (lxlw_si.*|lm_siqz)$/, group(4)],
  [/^HK6 lxlw_w.*$/, group(5)],
  [/^HK6 zxbz_wbz$/, whole(5)],
  [/^HK6 zxbz_lbz$/, whole(6)],
  [/^HK6 zxbz_qbz$/, whole(7)],
  [/^HK6 zxbz_bbz$/, whole(8)],
  [/^HK6 zxbz_jbz$/, whole(9)],
  [/^HK6 zxbz_sbz$/, whole(10)],
  [/^HK6 zxbz_sybz$/, whole(11)],
  [/^HK6 zxbz_sebz$/, whole(12)],
  [/^FC3D (dwd_.*|lm_.*|bdw_ymbdw)$/, each],
  [/^FC3D (sx_zxfs|ex_.ezx|dxds_.*)$/, straight],
  [/^FC3D (ex_.ezux|bdw_embdw)$/, group(2)],
  [/^FC3D sx_zlfs$/, group(3)],
  [/^FC3D sx_zsfs$/, pairs],
  [/^FC3D sx_zxhz$/, ([row = []]) => addUp(row, () => true)],
  [
    /^FC3D sx_zshz$/,
    ([row = []]) => addUp(row, (a, b, c) => a <= b && b <= c && (a === b) !== (b === c)),
  ],
  [/^FC3D sx_zlhz$/, ([row = []]) => addUp(row, (a, b, c) => a < b && b < c)],
  [/^K3 (hz_hz|sth_.*|slh_tx|eth_fx)$/, each],
  [/^K3 sbth_bz$/, group(3)],
  [/^K3 ebth_bz$/, group(2)],
  [/^K3 eth_dx$/, all],
  [/^K3 sbth_dt$/, (rows) => (rows[1]?.length === 1 ? [] : banked(3)(rows))],
  [/^K3 ebth_dt$/, banked(2)],
  [/^PK10 /, each],
  [/^B28 (hh_hh|tm_tm|bs_bs|bz_bz)$/, each],
  [/^B28 tm_tmbs$/, whole(3)],
];

/** Where bets get their odds, if not from the sub play mode. */
const ownOdds =
  /^(SSC lm_(sh|dn|zh|zhdxds|lh)|B11x5 lm_zh|FC3D lm_(sl|kd|lh)|K3 hz_hz|PK10 lm_gyhz|B28 (hh_hh|tm_tm)|HK6 (tm_hh|sb_.*|zm_zm\d|txzxyxzx_.*|tws_.*|liangmian_xm))$/;
const oddsOf = (key: string, bet: readonly Bar[]): number => {
  const bonuses = bet.map(({ bonus = 0 }) => bonus);
  if (ownOdds.test(key)) return bonuses[0] ?? 0;
  if (/^HK6 lxlw_.*lx$/.test(key)) return Math.min(4.5, ...bonuses);
  return key.startsWith('HK6 hx_') ? (bet.length + 1) * 10 : 9.8;
};
const secondOdds: Readonly<Record<string, number>> = { 'HK6 lm_sze': 100, 'HK6 lm_ezt': 33 };

const listOdds = ({ bonusList }: PrepareOrder) =>
  bonusList.flatMap(({ odds, times }) => Array.from({ length: times }, () => odds));

/** Taps random bars and positions. */
const tapAround = (id: number, sub: SubPlayMode, random: () => number) => {
  let selection = Selection.initial(sub);
  const pick = (size: number) => Math.floor(random() * size);
  for (let taps = pick(24); taps > 0; taps--) {
    const rowIndex = pick(sub.selectRowList.length);
    const barIndex = pick(sub.selectRowList[rowIndex]?.rowBars.length ?? 0);
    const anywhere = { ...sub, canRepeat: true };
    selection = tapBar(lottery(id), anywhere, selection, { rowIndex, barIndex }).selection;
    const position = sub.selectPositionList[pick(sub.selectPositionList.length)];
    if (position) selection = Selection.togglePosition(selection, position.text);
  }
  return selection;
};

describe.each(lotteryIds)('the bets of lottery %i', (id) => {
  it('match a list of every single bet, in number and odds', () => {
    const random = seedRandom(id);
    for (const known of subPlayModes.get(id) ?? []) {
      const key = `${findLotteryFamily(id)} ${known.code}`;
      const [, list, covered = 0] = listings.find(([codes]) => codes.test(key)) ?? [];
      for (let round = 0; round < 40; round++) {
        const sub = round % 2 ? known : { ...known, canRepeat: round % 4 === 0 };
        const selection = tapAround(id, sub, random);
        const rows = Selection.filterCheckedBars(sub, selection);
        const positions = Selection.filterCheckedPosition(sub, selection).map((text) => ({ text }));
        const places = combine(positions, covered).length;
        const bets = Array.from({ length: places }, () => list?.(rows, sub) ?? []).flat();
        const odds = bets.map((bet) => oddsOf(key, bet));
        const second = bets.length > 0 ? secondOdds[key] : undefined;
        const order = computePrepareOrder(lottery(id), sub, selection);
        expect([key, rows, order.totalCount, listOdds(order)]).toEqual([
          key,
          rows,
          bets.length,
          second ? [...odds, second] : odds,
        ]);
      }
    }
  });

  it('result from every machine pick', () => {
    const random = seedRandom(id);
    for (const sub of subPlayModes.get(id) ?? [])
      for (let round = 0; round < 40; round++) {
        const before = round % 2 ? tapAround(id, sub, random) : Selection.initial(sub);
        const start = { ...before, positions: Selection.initial(sub).positions };
        const selection = selectOneBetByRandom(lottery(id), sub, start, random);
        const order = computePrepareOrder(lottery(id), sub, selection);
        expect([sub.code, selection, order.totalCount > 0]).toEqual([sub.code, selection, true]);
      }
  });
});

it.each([
  [1004, 'dwd_dwd', '3|||7|', '3|||7|', '万位:3 十位:7', 2, '9.8,9.8'],
  [1004, 'hs_zxfs', '2,1|1|3', '1,2|1|3', '百位:1,2 十位:1 个位:3', 2, '9.8,9.8'],
  [1004, 'rxe_zxfs', '2,1|3||5|', '1,2|3||5|', '万位:1,2 千位:3 十位:5', 5, '9.8,9.8,9.8,9.8,9.8'],
  [1004, 'rxe_zuxfs', '3,2,1', '(十位,个位)1,2,3', '组选:1,2,3', 3, '9.8,9.8,9.8'],
  [1004, 'lm_zh', '豹子||杂六,豹子', '豹子||豹子,杂六', '前三:豹子 后三:豹子,杂六', 3, '2,2,6'],
  [1090, 'rxsi_zx12', '1|3,2,1', '(千位,百位,十位,个位)1|1,2,3', '二重号:1 单号:1,2,3', 1, '9.8'],
  [1090, 'rxsi_zx4', '7|7', '(千位,百位,十位,个位)7|7', '三重号:7 单号:7', 0, ''],
  [
    1000,
    'qs_zxfs',
    '02,01|01,02|03',
    '01,02|01,02|03',
    '第一位:01,02 第二位:01,02 第三位:03',
    2,
    '9.8,9.8',
  ],
  [1000, 'qs_zuxdt', '02,01|05', '01,02|05', '胆码:01,02 拖码:05', 1, '9.8'],
  [1000, 'lm_lh', '|龙||||||||', '|龙||||||||', '一三位:龙', 1, '9.8'],
  [1022, 'tm_dm', '07', '07', '特码:07', 1, '9.8'],
  [1022, 'hx_z', '虎,牛,鼠', '鼠,牛,虎', '合肖中:鼠,牛,虎', 1, '40'],
  [1022, 'lxlw_elx', '猪,牛,鼠', '鼠,牛,猪', '二肖连:鼠,牛,猪', 3, '2,2,3'],
  [1022, 'lm_sze', '04,03,02,01', '01,02,03,04', '三中二:01,02,03,04', 4, '9.8,9.8,9.8,9.8,100'],
  [1022, 'lm_ezt', '49,01', '01,49', '二中特:01,49', 1, '9.8,33'],
  [1005, 'sx_zxhz', '1,0', '0,1', '和值:0,1', 4, '9.8,9.8,9.8,9.8'],
  [1005, 'sx_zshz', '4', '4', '和值:4', 3, '9.8,9.8,9.8'],
  [1005, 'lm_lh', '龙||和', '龙||和', '一二位:龙 二三位:和', 2, '2,4'],
  [1014, 'hz_hz', '10,大', '大,10', '和值:大,10', 2, '2,13'],
  [1014, 'eth_dx', '33,22|5', '22,33|5', '同号:22,33 不同号:5', 2, '9.8,9.8'],
  [1010, 'dwd_dwd', '05||01|||||||', '05||01|||||||', '冠军:05 季军:01', 2, '9.8,9.8'],
  [1010, 'lm_lh', '||龙||', '||龙||', '季军|第八:龙', 1, '9.8'],
  [1023, 'tm_tmbs', '27,15,3', '3,15,27', '特码包三:3,15,27', 1, '9.8'],
])('lottery %i sends %s with %s tapped', (id, code, taps, content, rows, count, odds) => {
  const sub = subPlayModes.get(id)?.find((candidate) => candidate.code === code);
  if (!sub) throw new Error('unknown code');
  const selection = taps.split('|').reduce((start, texts, rowIndex) => {
    const bars = sub.selectRowList[rowIndex]?.rowBars ?? [];
    return texts
      .split(',')
      .filter(Boolean)
      .reduce((ticked, text) => {
        const barIndex = bars.findIndex((bar) => bar.text === text);
        return tapBar(lottery(id), sub, ticked, { rowIndex, barIndex }).selection;
      }, start);
  }, Selection.initial(sub));
  const staked = PrepareOrder.setUnitMoney(computePrepareOrder(lottery(id), sub, selection), 2, 0);
  const order = PrepareOrder.lockExpectPlayModeCode(staked, '20270101001', '甲-乙', code);
  const checkedBars = rows.split(' ').map((row) => {
    const [rowName, texts] = row.split(':');
    return `{"rowName":"${rowName}","checkedBars":"${texts}"}`;
  });
  expect(PrepareOrder.toJson(PrepareOrder.clone(order))).toBe(
    `{"indexInOrderList":null,"lotteryId":${id},"lotteryCode":"code${id}","expect":"20270101001","shortExpect":"",` +
      `"bettingPlayMode":"甲-乙","bettingSubPlayModeCode":"${code}","bettingContent":"${content}",` +
      `"userBonus":[${odds}],"bettingEachMoney":2.0,"returnRatio":0,"totalCount":${count},` +
      `"totalMoney":${2 * count}.0,"rowCheckedBarList":[${checkedBars}]}`,
  );
});
