// @vitest-environment jsdom
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { quickSelect } from '../../../domain/bets/quickSelect';
import { Selection } from '../../../domain/bets/Selection';
import { tapBar } from '../../../domain/bets/tapBar';
import { LotteryData } from '../../../domain/lottery/LotteryData';
import type { LotteryInfo } from '../../../domain/lottery/LotteryInfo';
import type { SubPlayMode } from '../../../domain/playmodes/PlayMode';
import { loadCatalogue } from '../../../domain/playmodes/PlayModeData';
import { mount } from '../../../testing/mount';
import type { NumberButton } from '../shared/NumberButton';
import { SelectionPanel } from './SelectionPanel';

const rendered = vi.hoisted((): string[] => []);
vi.mock('../shared/NumberButton', async (load) => {
  const module = await load<typeof import('../shared/NumberButton')>();
  const Real = module.NumberButton;
  return {
    ...module,
    NumberButton: (props: Parameters<typeof NumberButton>[0]) => {
      rendered.push(props.bar.text);
      return <Real {...props} />;
    },
  };
});

const Owner = ({ lottery, sub }: { lottery: LotteryInfo; sub: SubPlayMode }) => {
  const [selection, setSelection] = useState(Selection.initial(sub));
  return (
    <SelectionPanel
      subPlayMode={sub}
      selection={selection}
      onPressBar={(place) => setSelection(tapBar(lottery, sub, selection, place).selection)}
      onQuickSelect={(row, tool) => setSelection(quickSelect(sub, selection, row, tool))}
      onTogglePosition={() => {}}
    />
  );
};

const show = async (lotteryId: number, code: string) => {
  const lottery = LotteryData.listInfos.find(({ id }) => id === lotteryId);
  const subs = (await loadCatalogue(lotteryId)).flatMap((mode) => mode.subPlayModelList);
  const sub = subs.find((each) => each.code === code);
  if (!lottery || !sub) throw new Error(`${lotteryId} has no ${code}`);
  const { place, click } = await mount(<Owner lottery={lottery} sub={sub} />);
  const tap = async (row: string, text: string) => {
    rendered.length = 0;
    await click(`[aria-label="${row}"] button`, text);
    return rendered.join();
  };
  const listTicked = () =>
    [...place.querySelectorAll('[aria-pressed="true"]')].map((bar) => bar.textContent).join();
  return { tap, listTicked };
};

it('renders only the bars that a tap changes, and keeps the selection', async () => {
  const { tap, listTicked } = await show(1029, 'dwd_dwd');
  expect(await tap('万位', '3')).toBe('3');
  expect(await tap('个位', '8')).toBe('8');
  expect(await tap('万位', '单')).toBe('1,5,7,9');
  expect(await tap('万位', '3')).toBe('3');
  expect(listTicked()).toBe('1,5,7,9,8');
});

it('renders the rows below the screen soon after the first ones', async () => {
  const { tap, listTicked } = await show(1042, 'dwd_dwd');
  await vi.waitFor(() => tap('第十名', '08'), 10_000);
  expect(listTicked()).toBe('08');
});
