import type { SelectRow, SubPlayMode } from '../../src/domain/playmodes/PlayMode';
import { Refusal } from '../protocol/Refusal';
import type { Lottery } from '../state/Draws';
import type { Wager } from '../state/Orders';
import { findRule } from './findRule';
import type { Bet } from './listBets';
import { priceCatalogue } from './priceCatalogue';

export const refuseOrder = (key: string): never => {
  throw new Refusal('invalid_order', `注单参数错误：${key}`);
};

/** The fixed odds of second prizes, which the catalogue doesn't contain. */
const secondOdds: Readonly<Record<string, number>> = { lm_sze: 100, lm_ezt: 33 };

const findSub = (lottery: Lottery, code: string, playMode: string, time: number): SubPlayMode => {
  for (const mode of priceCatalogue(lottery, time)) {
    const sub = mode.subPlayModelList.find((candidate) => candidate.code === code);
    if (sub && `${mode.name}-${sub.name}` === playMode) return sub;
  }
  return refuseOrder('bettingPlayMode');
};

/** Returns the selected texts of a row in row order. Throws at unknown or repeated ones. */
const readRow = (text: string, row: SelectRow | undefined): readonly string[] => {
  const ticked = text ? text.split(',') : [];
  const known = row?.rowBars.map((bar) => bar.text).filter((bar) => ticked.includes(bar)) ?? [];
  return known.join() === ticked.join() ? known : refuseOrder('bettingContent');
};

const findOdds = (sub: SubPlayMode, { texts, places }: Bet): number => {
  if (sub.bonusType < 3) return sub.bonus;
  const row = sub.selectRowList[places[0] ?? 0] ?? sub.selectRowList[0];
  if (sub.bonusType === 4) return row?.bonus?.[texts.length - 1] ?? 0;
  return Math.min(
    ...texts.map((text) => row?.rowBars.find((bar) => bar.text === text)?.bonus ?? 0),
  );
};

/**
 * Applies a rebate and cuts the odds to thousandths with floating-point numbers, like the platform: 1.96 less 5 % is
 * 1.861.
 */
const applyRebate = (odds: number, returnRatio: number) =>
  Math.floor(odds * (1 - returnRatio / 100) * 1000) / 1000;

export type Selection = Omit<Wager, 'draw' | 'eachMoney'>;

interface SelectionTexts {
  readonly playMode: string;
  readonly subPlayModeCode: string;
  readonly content: string;
  readonly returnRatio: number;
}

/** Parses the content of an order: "(百位,十位,个位)1,2|3". Positions appear only where the sub play mode has them. */
export const readSelection = (lottery: Lottery, texts: SelectionTexts, time: number): Selection => {
  const { playMode, subPlayModeCode, content, returnRatio } = texts;
  const sub = findSub(lottery, subPlayModeCode, playMode, time);
  const rule = findRule(lottery.family, subPlayModeCode) ?? refuseOrder('bettingSubPlayModeCode');
  const [, positionTexts, rowTexts = ''] = /^(?:\(([^)]*)\))?(.*)$/.exec(content) ?? [];
  const boxes = sub.selectPositionList.map((position) => position.text);
  const positions = (positionTexts?.split(',') ?? []).map((text) => boxes.indexOf(text));
  if (positions.includes(-1) || (positionTexts === undefined) !== (boxes.length === 0))
    refuseOrder('bettingContent');
  // The content of a streak bet ends with an extra "|".
  const rows = rowTexts.split('|').map((text, index) => readRow(text, sub.selectRowList[index]));
  const bets = rule[0](rows, positions);
  if (!bets.length) refuseOrder('bettingContent');
  if (!(Number.isInteger(returnRatio) && returnRatio >= 0 && returnRatio <= 20))
    refuseOrder('returnRatio');
  const second = secondOdds[subPlayModeCode];
  const odds = bets.map((bet) => findOdds(sub, bet)).concat(second ?? []);
  return {
    ...texts,
    rule,
    bets,
    rows: Object.fromEntries(
      rows.flatMap((row, index) =>
        row.length ? [[sub.selectRowList[index]?.name ?? '', row.join()]] : [],
      ),
    ),
    odds: odds.map((one) => applyRebate(one, returnRatio)),
  };
};
