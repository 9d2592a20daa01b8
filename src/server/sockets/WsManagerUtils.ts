import { debugLog } from '../../device/debugLog';
import { inParts } from '../../device/inParts';
import { getSettings } from '../../device/settings';
import { decryptText, encryptText } from '../cipher';
import {
  type DataOf,
  type Message2ClientCmd,
  type Message2ServerCmd,
  message2ClientCmds,
  message2ServerCmds,
} from './commands';
import { decodeFrame, encodeFrame } from './frame';

/** Receives what the server says on one channel, already in plain text. */
export interface SocketHandler {
  invokeMethod(cmd: Message2ClientCmd, text: string): void;
}

const HEARTBEAT_MS = 5000;
const RETRY_MS = 3000;
/** Each heartbeat is answered, so a longer silence means that the connection has died, which no event tells. */
const SILENCE_MS = 12_000;

/** One channel to the server: kept alive, opened again while that is wanted, frames in the order of arrival. */
export class WsManagerUtils {
  private webSocket: WebSocket | undefined;
  private autoReconnect = false;
  private heartbeatTimer: ReturnType<typeof setInterval> | undefined;
  private retryTimer: ReturnType<typeof setTimeout> | undefined;
  private silenceTimer: ReturnType<typeof setTimeout> | undefined;

  private readonly take = inParts(({ socket, data }: { socket: WebSocket; data: unknown }) => {
    if (this.webSocket === socket) this.receive(data);
  });

  /** `label` names the channel in the log, where its address would show the session id. */
  constructor(
    private readonly label: string,
    private handle: SocketHandler,
    private connectUrl: string,
  ) {}

  /** Gives the channel to another login: a socket of another address belongs to the earlier one and ends. */
  setTarget(handle: SocketHandler, connectUrl: string) {
    if (connectUrl !== this.connectUrl) this.close(false);
    this.handle = handle;
    this.connectUrl = connectUrl;
  }

  get isOpen() {
    return this.webSocket?.readyState === WebSocket.OPEN;
  }

  connect(autoReconnect: boolean) {
    this.autoReconnect = autoReconnect;
    this.stopRetry();
    if (this.webSocket) return;
    debugLog(`websocket请求地址：${this.label}`);
    const socket = this.open();
    if (!socket) {
      this.close(autoReconnect);
      return;
    }
    this.webSocket = socket;
    this.awaitFrame();
    // A socket that has been replaced may still speak or end; neither concerns the one that took its place.
    const whileCurrent =
      <E extends Event>(react: (event: E) => void) =>
      (event: E) => {
        if (this.webSocket === socket) react(event);
      };
    socket.onopen = whileCurrent(() => this.startHeartbeat());
    socket.onmessage = whileCurrent((event: MessageEvent) => {
      this.awaitFrame();
      this.take({ socket, data: event.data });
    });
    socket.onclose = whileCurrent(() => {
      debugLog(`Web Socket done ${this.label}`);
      this.close(this.autoReconnect);
    });
  }

  close(autoReconnect: boolean) {
    this.autoReconnect = autoReconnect;
    const socket = this.webSocket;
    this.webSocket = undefined;
    socket?.close();
    clearInterval(this.heartbeatTimer);
    clearTimeout(this.silenceTimer);
    this.stopRetry();
    if (autoReconnect) this.retryTimer = setTimeout(() => this.connect(true), RETRY_MS);
  }

  /** Takes a new connection in place of one that may be dead. */
  renew() {
    if (!this.autoReconnect) return;
    this.close(false);
    this.connect(true);
  }

  /** Sends a command; without data the time stands in its place. False when the channel is down and nothing went out. */
  sendMessage<Cmd extends Message2ServerCmd>(
    cmd: Cmd,
    ...[data = String(Date.now())]: DataOf<Cmd>
  ): boolean {
    if (!this.webSocket || !this.isOpen) {
      debugLog('WebSocket is not connected');
      return false;
    }
    const text = typeof data === 'string' ? data : JSON.stringify(data);
    const bodyData = encryptText(text, getSettings().cipherKey);
    this.webSocket.send(encodeFrame({ cmd: message2ServerCmds.indexOf(cmd), bodyData }));
    return true;
  }

  /** Browsers refuse some addresses at once, such as an open one from a secured page. */
  private open(): WebSocket | undefined {
    try {
      const socket = new WebSocket(this.connectUrl);
      socket.binaryType = 'arraybuffer';
      return socket;
    } catch {
      debugLog(`WebSocket connected error : ${this.label}`);
      return undefined;
    }
  }

  private startHeartbeat() {
    clearInterval(this.heartbeatTimer);
    this.heartbeatTimer = setInterval(
      () => this.sendMessage('heartbeat', { operatingSystem: getSettings().platform }),
      HEARTBEAT_MS,
    );
  }

  private awaitFrame() {
    clearTimeout(this.silenceTimer);
    this.silenceTimer = setTimeout(() => this.renew(), SILENCE_MS);
  }

  private stopRetry() {
    clearTimeout(this.retryTimer);
  }

  /** A frame that can't be read, or on which its handler fails, is dropped; the channel stays up. */
  private receive(data: unknown) {
    try {
      if (!(data instanceof ArrayBuffer)) throw new Error('not a binary frame');
      const { cmd, bodyData } = decodeFrame(new Uint8Array(data));
      const text = bodyData && decryptText(bodyData, getSettings().cipherKey);
      this.handle.invokeMethod(message2ClientCmds[cmd] ?? 'heartbeat', text);
    } catch {
      debugLog(`a frame was dropped ${this.label}`);
    }
  }
}
