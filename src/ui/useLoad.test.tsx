// @vitest-environment jsdom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it } from 'vitest';
import { useLoad } from './useLoad';

interface Question {
  readonly answer: (text: string) => void;
  readonly fail: () => void;
}

const questions: Question[] = [];
const ask = () =>
  new Promise<string>((answer, fail) => {
    questions.push({ answer, fail });
  });

const Follower = () => {
  const { value, error, reload } = useLoad(ask);
  return (
    <button type="button" onClick={reload}>
      {error ? 'failed' : value}
    </button>
  );
};

it('keeps to the answer of the latest question, in whatever order they come', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const place = document.body.appendChild(document.createElement('div'));
  await act(async () => createRoot(place).render(<Follower />));
  const button = place.querySelector('button');
  await act(async () => button?.click());
  await act(async () => button?.click());
  await act(async () => questions[2]?.answer('third'));
  await act(async () => questions[0]?.answer('first'));
  await act(async () => questions[1]?.fail());
  expect(button?.textContent).toBe('third');
});
