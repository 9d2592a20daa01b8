// @vitest-environment jsdom
import { beforeEach, describe, expect, it, vi } from 'vitest';

const log = vi.spyOn(console, 'debug').mockImplementation(() => {});

/** A fresh process on the same device. */
const restart = async () => {
  vi.resetModules();
  const { RuntimeData } = await import('./RuntimeData');
  await RuntimeData.loadConfig();
  return RuntimeData;
};
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(() => localStorage.clear());

describe('RuntimeData', () => {
  it('keeps over a restart what was persisted, as its JSON text, and never logs a secret', async () => {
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
    expect(log.mock.calls.flat().join()).not.toContain('S-secret');
    second.set('sessionId', 'S2', true);
    second.remove('sessionId');
    await settle();
    expect(localStorage.getItem('RuntimeKey.sessionId')).toBeNull();
  });

  it('starts with the sound entries when one is damaged, and with none when the store is closed', async () => {
    localStorage.setItem('RuntimeKey.quickRedPacketSetting', '{broken');
    localStorage.setItem('RuntimeKey.token', '"T1"');
    localStorage.setItem('other', 'not JSON');
    expect((await restart()).get('token')).toBe('T1');
    vi.stubGlobal('localStorage', undefined);
    expect((await restart()).get('token')).toBeUndefined();
  });
});
