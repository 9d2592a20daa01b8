import { afterEach, expect, it, vi } from 'vitest';
import { openUrl } from './openUrl';

const open = vi.fn();
vi.stubGlobal('window', { open });
afterEach(() => open.mockClear());

it.each(['https://help.example/a?b=1', 'weixin://dl/chat'])('opens %s', async (address) => {
  await openUrl(address);
  expect(open).toHaveBeenCalledWith(address, '_blank', expect.stringContaining('noopener'));
});

it.each([
  ' java\nScript:alert(1)',
  'data:text/html,a',
  'blob:https://help.example/1',
  'file:///etc/hosts',
  '/lottery',
  '',
])('refuses %j', async (address) => {
  await expect(openUrl(address)).rejects.toThrow();
  expect(open).not.toHaveBeenCalled();
});
