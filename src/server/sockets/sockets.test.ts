import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { getSettings } from '../../device/settings';
import { decryptText, encryptText } from '../cipher';
import { decodeFrame, encodeFrame } from './frame';
import { buildSocketUrl } from './socketManagers';
import { WsManagerUtils } from './WsManagerUtils';

const { cipherKey } = getSettings();

class FakeSocket {
  static readonly OPEN = 1;
  static all: FakeSocket[] = [];
  readyState = 0;
  sent: Uint8Array[] = [];
  onopen = () => {};
  onclose = () => {};
  onmessage = (_: { data: unknown }) => {};
  constructor(readonly url: string) {
    FakeSocket.all.push(this);
  }
  open() {
    this.readyState = 1;
    this.onopen();
  }
  close() {
    this.readyState = 3;
  }
  send(bytes: Uint8Array) {
    this.sent.push(bytes);
  }
  say(cmd: number, text: string) {
    this.onmessage({
      data: encodeFrame({ cmd, bodyData: text && encryptText(text, cipherKey) }).buffer,
    });
  }
}

const heard: string[] = [];
const hear = (name: string) => ({
  invokeMethod: (cmd: string, text: string) => void heard.push(`${name} ${cmd} ${text}`),
});
const socket = (index: number) => {
  const found = FakeSocket.all[index];
  if (!found) throw new Error(`socket ${index} was never made`);
  return found;
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  FakeSocket.all = [];
  heard.length = 0;
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('frames', () => {
  it('are encoded in protobuf', () => {
    expect([...encodeFrame({ cmd: 23, bodyData: 'é' })]).toEqual([0x08, 23, 0x12, 2, 0xc3, 0xa9]);
    expect(decodeFrame(new Uint8Array([]))).toEqual({ cmd: 0, bodyData: '' });
    expect(decodeFrame(new Uint8Array([0x1a, 1, 65, 0x12, 1, 66]))).toEqual({
      cmd: 0,
      bodyData: 'B',
    });
  });

  it.each([
    ['https://h', 'wss://h:443/ws'],
    ['http://h', 'ws://h/ws'],
    ['http://u@h:8080/api?x=1', 'ws://h:8080/ws'],
  ])('build the socket address from %s', (server, url) => {
    expect(buildSocketUrl(server, '/ws')).toBe(url);
  });
});

describe('WsManagerUtils', () => {
  it('reconnects a lost channel, one attempt at a time', () => {
    const channel = new WsManagerUtils('x', hear('a'), 'ws://1');
    channel.connect(true);
    channel.connect(true);
    expect(FakeSocket.all).toHaveLength(1);
    expect(channel.sendMessage('getMyFriends')).toBe(false);
    socket(0).open();
    vi.advanceTimersByTime(5000);
    const [beat] = socket(0).sent.map(decodeFrame);
    expect(decryptText(beat?.bodyData ?? '', cipherKey)).toBe('{"operatingSystem":"android"}');
    socket(0).onclose();
    vi.advanceTimersByTime(3000);
    expect(FakeSocket.all).toHaveLength(2);
    socket(1).onclose();
    channel.close(false);
    vi.advanceTimersByTime(60_000);
    expect(FakeSocket.all).toHaveLength(2);
  });

  it('drops frames of the earlier login that are still waiting', async () => {
    const handleSlowly = (_: string, text: string) => {
      heard.push(text);
      vi.advanceTimersByTime(20);
    };
    const channel = new WsManagerUtils('x', { invokeMethod: handleSlowly }, 'ws://1');
    channel.connect(true);
    socket(0).open();
    for (const text of ['first', 'second']) socket(0).say(1, text);
    channel.setTarget(hear('b'), 'ws://2');
    channel.connect(true);
    vi.useRealTimers();
    await new Promise((resolve) => setTimeout(resolve, 10));
    expect(heard).toEqual(['first']);
  });

  it('reconnects when a heartbeat or the connection itself is not answered', () => {
    const channel = new WsManagerUtils('x', hear('a'), 'ws://1');
    channel.connect(true);
    socket(0).open();
    for (let beat = 0; beat < 4; beat += 1) {
      vi.advanceTimersByTime(5000);
      socket(0).say(0, 'ok');
    }
    vi.advanceTimersByTime(16_000);
    expect(FakeSocket.all).toHaveLength(1);
    vi.advanceTimersByTime(1000);
    expect(socket(0).readyState).toBe(3);
    expect(FakeSocket.all).toHaveLength(2);
    // The new connection never opens.
    vi.advanceTimersByTime(12_000);
    expect(FakeSocket.all).toHaveLength(3);
    channel.close(false);
    channel.renew();
    vi.advanceTimersByTime(60_000);
    expect(FakeSocket.all).toHaveLength(3);
  });

  it('keeps the connection of a hidden tab, whose heartbeats the browser delays', () => {
    const { setInterval } = globalThis;
    vi.stubGlobal('setInterval', (run: () => void) => setInterval(run, 60_000));
    const channel = new WsManagerUtils('x', hear('a'), 'ws://1');
    channel.connect(true);
    socket(0).open();
    for (let minute = 1; minute <= 5; minute += 1) {
      vi.advanceTimersByTime(60_000);
      expect(socket(0).sent).toHaveLength(minute);
      socket(0).say(0, 'ok');
    }
    vi.advanceTimersByTime(59_000);
    expect(FakeSocket.all).toHaveLength(1);
  });

  it('retries later when the browser refuses the address', () => {
    vi.stubGlobal('WebSocket', () => {
      throw new Error('not from here');
    });
    const channel = new WsManagerUtils('x', hear('a'), 'ws://1');
    channel.connect(true);
    vi.stubGlobal('WebSocket', FakeSocket);
    vi.advanceTimersByTime(3000);
    expect(FakeSocket.all).toHaveLength(1);
  });

  it('drops unreadable frames and stays open', () => {
    const channel = new WsManagerUtils('x', hear('a'), 'ws://1');
    channel.connect(true);
    socket(0).open();
    socket(0).onmessage({ data: 'text' });
    socket(0).onmessage({ data: new Uint8Array([0x12, 200]).buffer });
    socket(0).onmessage({ data: encodeFrame({ cmd: 2, bodyData: 'no cipher' }).buffer });
    socket(0).say(17, '');
    socket(0).say(99, 'x');
    expect(heard).toEqual(['a initChatData ', 'a heartbeat x']);
    expect(channel.isOpen).toBe(true);
  });

  it('opens a new socket for another login and ignores events of the old one', () => {
    const channel = new WsManagerUtils('x', hear('a'), 'ws://1');
    channel.connect(true);
    socket(0).open();
    channel.setTarget(hear('b'), 'ws://2');
    channel.connect(true);
    socket(1).open();
    socket(0).say(1, 'late');
    socket(0).onclose();
    socket(1).say(1, 'new');
    expect(heard).toEqual(['b debug new']);
    expect(channel.isOpen).toBe(true);
    channel.setTarget(hear('c'), 'ws://2');
    expect(channel.isOpen).toBe(true);
  });
});
