// @vitest-environment jsdom
import { act } from 'react';
import { expect, it } from 'vitest';
import { mount } from '../testing/mount';
import { useLoad } from './useLoad';

interface Question {
  readonly date: string;
  readonly answer: (text: string) => void;
  readonly fail: (error: Error) => void;
}

const questions: Question[] = [];

const Follower = ({ date }: { readonly date: string }) => {
  const ask = () =>
    new Promise<string>((answer, fail) => {
      questions.push({ date, answer, fail });
    });
  const { value, error, reload } = useLoad(ask, { date });
  return (
    <button type="button" onClick={reload}>
      {value} {error ? 'failed' : ''}
    </button>
  );
};

const open = async () => {
  questions.length = 0;
  const { place, render, click } = await mount(<Follower date="Monday" />);
  return {
    show: (date: string) => render(<Follower date={date} />),
    reload: () => click('button'),
    answer: (index: number, text: string) => act(async () => questions[index]?.answer(text)),
    fail: (index: number) => act(async () => questions[index]?.fail(new Error('down'))),
    read: () => place.textContent?.trim(),
  };
};

it('takes only the answer to the latest request', async () => {
  const page = await open();
  await page.reload();
  await page.reload();
  await page.answer(2, 'third');
  await page.answer(0, 'first');
  await page.fail(1);
  expect(page.read()).toBe('third');
});

it('loads for a new filter, and removes the old value if that fails', async () => {
  const page = await open();
  await page.answer(0, '10');
  await page.reload();
  await page.fail(1);
  expect(page.read()).toBe('10 failed');
  await page.show('Tuesday');
  await page.show('Friday');
  expect(questions.map(({ date }) => date)).toEqual(['Monday', 'Monday', 'Tuesday', 'Friday']);
  expect(page.read()).toBe('10');
  await page.answer(2, '20');
  expect(page.read()).toBe('10');
  await page.fail(3);
  expect(page.read()).toBe('failed');
  await page.reload();
  await page.answer(4, '50');
  expect(page.read()).toBe('50');
});
