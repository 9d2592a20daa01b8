// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { mount } from '../../../testing/mount';
import { HistoryList } from './HistoryList';

it('keeps its first row when others arrive, because removing a high one would move the view', async () => {
  const show = (count: number) => (
    <HistoryList
      getKey={String}
      onBeginning={() => {}}
      ref={null}
      rows={Array.from({ length: count }, (_, row) => row)}
    >
      {String}
    </HistoryList>
  );
  const { place, render } = await mount(show(50));
  const readFirst = () => place.querySelector('li')?.textContent;
  const first = readFirst();
  await render(show(52));
  expect(place.querySelector('li:last-child')?.textContent).toBe('51');
  expect(readFirst()).toBe(first);
});
