import { loadEnv } from 'vite';
import { expect, it } from 'vitest';
import { checkSettings } from './checkSettings.ts';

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
  [{ CLIENT_CIPHER_KEY: '0011' }, ['CLIENT_CIPHER_KEY']],
  [{ CLIENT_DISCOVERY: 'https://a.example/x, https://b.example:8443/y?z=1' }, []],
  [{ CLIENT_DISCOVERY: 'a.example/x' }, ['CLIENT_DISCOVERY']],
  [{ CLIENT_DISCOVERY: 'https:///x' }, ['CLIENT_DISCOVERY']],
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
