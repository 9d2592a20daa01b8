// @vitest-environment jsdom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

vi.stubEnv('DEV', true);
const log = vi.spyOn(console, 'debug').mockImplementation(() => {});

/** Restarts the client on the same device. */
const restart = async () => {
  vi.resetModules();
  const { RuntimeData } = await import('./RuntimeData');
  await RuntimeData.loadConfig();
  return RuntimeData;
};
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(() => localStorage.clear());
afterEach(() => vi.unstubAllGlobals());

describe('RuntimeData', () => {
  it('keeps persisted values over a restart, and never logs a secret', async () => {
    const first = await restart();
    first.set('sessionId', 'S-secret', true);
    first.set('floatButtonShowPreferenceKey', false, true);
    first.set('alreadyShowNoticeAlert', true);
    await settle();
    expect(localStorage.getItem('RuntimeKey.sessionId')).toBe('"S-secret"');
    const second = await restart();
    expect(second.get('sessionId')).toBe('S-secret');
    expect(second.get('floatButtonShowPreferenceKey')).toBe(false);
    expect(second.get('alreadyShowNoticeAlert')).toBeUndefined();
    expect(log).toHaveBeenCalled();
    expect(log.mock.calls.flat().join()).not.toContain('S-secret');
    second.set('sessionId', 'S2', true);
    second.remove('sessionId');
    await settle();
    expect(localStorage.getItem('RuntimeKey.sessionId')).toBeNull();
  });

  it('leaves the session of a newer login in another tab', async () => {
    const [first, second] = [await restart(), await restart()];
    first.set('sessionId', 'S1', true);
    await settle();
    second.set('sessionId', 'S2', true);
    await settle();
    first.remove('sessionId');
    await settle();
    expect(localStorage.getItem('RuntimeKey.sessionId')).toBe('"S2"');
  });

  it('loads the intact entries when one is damaged, and starts without storage', async () => {
    localStorage.setItem('RuntimeKey.quickRedPacketSetting', '{broken');
    localStorage.setItem('RuntimeKey.token', '"T1"');
    localStorage.setItem('other', 'not JSON');
    expect((await restart()).get('token')).toBe('T1');
    vi.stubGlobal('localStorage', undefined);
    expect((await restart()).get('token')).toBeUndefined();
  });
});

describe('in the native shell', () => {
  /** The shell's encrypted store. */
  const entries = new Map<string, string>();

  /** Defines the shell's globals. */
  const startShell = () => {
    const store: Record<string, (request: { prefixedKey: string; data: string }) => unknown> = {
      internalGetPrefixedKeys: () => ({ keys: [...entries.keys()] }),
      internalSetItem: ({ prefixedKey, data }) => entries.set(prefixedKey, data),
      internalRemoveItem: ({ prefixedKey }) => ({ success: entries.delete(prefixedKey) }),
      internalGetItem({ prefixedKey }) {
        if (entries.get(prefixedKey) === 'locked') throw new Error('no key for it');
        return { data: entries.get(prefixedKey) ?? null };
      },
    };
    const methods = Object.keys(store).map((name) => ({ name, rtype: 'promise' }));
    vi.stubGlobal('androidBridge', {});
    vi.stubGlobal('Capacitor', {
      isNativePlatform: () => true,
      PluginHeaders: [{ name: 'SecureStorage', methods }],
      nativePromise: async (_: string, method: string, request: never) => store[method]?.(request),
    });
  };

  beforeEach(() => {
    entries.clear();
    startShell();
  });

  it("keeps the values in the system's own store, and starts without one that it can't decrypt", async () => {
    const first = await restart();
    first.set('sessionId', 'S1', true);
    first.set('token', 'T1', true);
    await settle();
    const [, tokenKey = ''] = entries.keys();
    entries.set(tokenKey, 'locked');
    startShell();
    const second = await restart();
    expect(second.get('sessionId')).toBe('S1');
    expect(second.get('token')).toBeUndefined();
    expect(JSON.stringify(localStorage)).not.toContain('S1');
    second.remove('sessionId');
    await settle();
    expect([...entries.keys()]).toEqual([tokenKey]);
  });

  it('stores a login even if the store could not be opened at the start', async () => {
    const storage = localStorage;
    vi.stubGlobal('localStorage', undefined);
    const client = await restart();
    vi.stubGlobal('localStorage', storage);
    client.set('sessionId', 'S1', true);
    await settle();
    expect([...entries.values()]).toEqual(['"S1"']);
  });

  it('drops the session that iOS has kept after the app was deleted, and no other value', async () => {
    const first = await restart();
    first.set('sessionId', 'S1', true);
    first.set('gameMoney.ag', true, true);
    await settle();
    expect(entries.size).toBe(2);
    localStorage.clear();
    startShell();
    const second = await restart();
    expect(second.get('sessionId')).toBeUndefined();
    expect(second.get('gameMoney.ag')).toBe(true);
  });
});
