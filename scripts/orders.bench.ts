import { bench, describe } from 'vitest';
import { computePrepareOrder } from '../src/domain/bets/computePrepareOrder';
import { PrepareOrder } from '../src/domain/bets/PrepareOrder';
import { quickSelect } from '../src/domain/bets/quickSelect';
import { Selection } from '../src/domain/bets/Selection';
import { LotteryData } from '../src/domain/lottery/LotteryData';
import { loadCatalogue } from '../src/domain/playmodes/PlayModeData';

/*
 * The slowest orders, with all numbers selected. Each tap counts the bets again. Each step of the rebate slider prices
 * them again. Both must take far less than a millisecond. The JSON is written only once.
 */
describe.each([
  [1090, 'wx_zxfs', '100,000 bets'],
  [1046, 'qs_zxfs', '990 bets without a number twice'],
  [1048, 'lxlw_wlx', '792 bets, each with odds of its own'],
])('lottery %i, %s: %s', async (id, code) => {
  const lottery = LotteryData.listInfos.find((info) => info.id === id);
  const catalogue = await loadCatalogue(id);
  const known = catalogue.flatMap((mode) => mode.subPlayModelList).find((sub) => sub.code === code);
  if (!lottery || !known) throw new Error('unknown lottery or code');
  const sub = {
    ...known,
    bonus: 98000,
    userBonus: 100,
    selectRowList: known.selectRowList.map((row) => ({
      ...row,
      rowBars: row.rowBars.map((bar, index) => ({ ...bar, bonus: 12 - index / 8 })),
    })),
  };
  const selection = sub.selectRowList.reduce(
    (ticked, _, rowIndex) => quickSelect(sub, ticked, rowIndex, 'all'),
    Selection.initial(sub),
  );
  const order = computePrepareOrder(lottery, sub, selection);

  bench('count and price', () => {
    computePrepareOrder(lottery, sub, selection);
  });
  bench('price again with a rebate', () => {
    PrepareOrder.setReturnRatio(order, 5);
  });
  bench('write the JSON', () => {
    PrepareOrder.toJson(order);
  });
});
