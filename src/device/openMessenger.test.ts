import { expect, it, vi } from 'vitest';

const launcher = vi.hoisted(() => ({
  canOpenUrl: vi.fn(),
  openUrl: vi.fn(async (_: { url: string }) => ({ completed: true })),
}));
vi.mock('@capacitor/app-launcher', () => ({ AppLauncher: launcher }));

const qq = 'mqqwpa://im/chat';
const startQQ = ['openAppByPackageName', { packageName: 'com.tencent.mobileqq' }];

it.each([
  { platform: 'android', url: qq, isInstalled: true, opened: [], told: [startQQ] },
  { platform: 'ios', url: qq, isInstalled: true, opened: [{ url: qq }], told: [] },
  {
    platform: 'android',
    url: 'weixin://',
    isInstalled: true,
    opened: [{ url: 'weixin://' }],
    told: [],
  },
  { platform: 'android', url: qq, isInstalled: false, opened: [], told: [] },
])('opens $url on $platform, installed: $isInstalled', async (setting) => {
  const told: unknown[] = [];
  vi.resetModules();
  launcher.openUrl.mockClear();
  launcher.canOpenUrl.mockResolvedValue({ value: setting.isInstalled });
  vi.stubGlobal('Capacitor', { isNativePlatform: () => true, getPlatform: () => setting.platform });
  vi.stubGlobal('hostShell', {
    invoke: async (_: string, ...call: unknown[]) => told.push(call),
  });
  const { openMessenger } = await import('./openMessenger');
  expect(await openMessenger(setting.url)).toBe(setting.isInstalled);
  expect(launcher.openUrl.mock.calls.flat()).toEqual(setting.opened);
  expect(told).toEqual(setting.told);
});
