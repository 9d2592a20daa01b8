import { build, loadEnv, type Rolldown } from 'vite';
import { expect, it, onTestFinished, vi } from 'vitest';
import { checkSettings } from './buildSettings.ts';

const settings = loadEnv('development', process.cwd(), 'CLIENT_');

const listFaults = (changes: Readonly<Record<string, string | undefined>>) => {
  try {
    checkSettings({ ...settings, ...changes });
    return [];
  } catch (error) {
    return String(error).match(/(?<=- )CLIENT_\w+/g);
  }
};

it.each([
  [{}, []],
  [{ CLIENT_PLATFORM: 'ios', CLIENT_APP_KEY_ANDROID: undefined }, []],
  [{ CLIENT_PLATFORM: 'ios', CLIENT_APP_SECRET_IOS: '' }, ['CLIENT_APP_SECRET_IOS']],
  [{ CLIENT_PLATFORM: 'Android' }, ['CLIENT_PLATFORM']],
  [{ CLIENT_APP_KEY_ANDROID: ' 100000000001' }, ['CLIENT_APP_KEY_ANDROID']],
  [{ CLIENT_APP_SECRET_ANDROID: '0123456789abcdef\n' }, ['CLIENT_APP_SECRET_ANDROID']],
  [{ CLIENT_CIPHER_KEY: '0011' }, ['CLIENT_CIPHER_KEY']],
  [{ CLIENT_DISCOVERY: 'https://a.example/x, https://b.example:8443/y?z=1' }, []],
  [{ CLIENT_DISCOVERY: 'a.example/x' }, ['CLIENT_DISCOVERY']],
  [{ CLIENT_DISCOVERY: 'https:///x' }, ['CLIENT_DISCOVERY']],
  [{ CLIENT_DISCOVERY: 'https://a.example/x;https://b.example/y' }, ['CLIENT_DISCOVERY']],
  [{ CLIENT_DISCOVERY: '/x /y' }, ['CLIENT_DISCOVERY']],
  [{ CLIENT_DISCOVERY: '/x,ftp://a.example' }, ['CLIENT_DISCOVERY']],
  [
    Object.fromEntries(Object.keys(settings).map((name) => [name, undefined])),
    [
      'CLIENT_PLATFORM',
      'CLIENT_APP_KEY_ANDROID',
      'CLIENT_APP_SECRET_ANDROID',
      'CLIENT_CIPHER_KEY',
      'CLIENT_DISCOVERY',
    ],
  ],
])('finds in the settings changed by %j the faults %j', (changes, faults) => {
  expect(listFaults(changes)).toEqual(faults);
});

it('builds only for production, and publishes only the listed settings for its own platform', async () => {
  // Files that run later in this worker share the environment.
  onTestFinished(() => void vi.unstubAllEnvs());
  vi.stubEnv('CLIENT_SECRET', 'unlisted');
  vi.stubEnv('CLIENT_CIPHER_KEY_OLD', 'unlisted');
  const buildClient = () =>
    build({ mode: 'development', logLevel: 'silent', build: { write: false } });
  vi.stubEnv('NODE_ENV', 'development');
  await expect(buildClient()).rejects.toThrow('NODE_ENV=development');
  vi.stubEnv('NODE_ENV', 'production');
  const { output } = (await buildClient()) as Rolldown.RolldownOutput;
  const published = output.map((file) => ('code' in file ? file.code : file.source)).join();
  const { CLIENT_APP_SECRET_ANDROID: own = '', CLIENT_APP_SECRET_IOS: other = '' } = settings;
  expect([own, other, 'unlisted'].filter((text) => published.includes(text))).toEqual([own]);
});
