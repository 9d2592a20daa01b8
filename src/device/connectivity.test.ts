import { afterEach, expect, it, vi } from 'vitest';
import { checkConnectivity } from './connectivity';

const getStatus = vi.fn(async () => ({ connectionType: 'cellular' }));
vi.mock('@capacitor/network', () => ({ Network: { getStatus: () => getStatus() } }));

afterEach(() => vi.unstubAllGlobals());

it('asks the browser if the native shell fails to answer, so that payments still go out', async () => {
  vi.stubGlobal('Capacitor', { isNativePlatform: () => true });
  vi.stubGlobal('navigator', { onLine: true });
  expect(await checkConnectivity()).toBe('mobile');
  getStatus.mockRejectedValue(new Error('not implemented'));
  expect(await checkConnectivity()).toBe('wifi');
  vi.stubGlobal('navigator', { onLine: false });
  expect(await checkConnectivity()).toBe('none');
});
