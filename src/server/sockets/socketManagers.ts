import { RuntimeData } from '../../device/RuntimeData';
import { getSettings } from '../../device/settings';
import type { SocketHandler, WsManagerUtils } from './WsManagerUtils';

/** The address of a channel on the API server: its host, and its port unless that is 80. */
export const buildSocketUrl = (apiServer: string, path: string) => {
  const server = new URL(apiServer);
  const isSecure = server.protocol === 'https:';
  const port = server.port || (isSecure ? '443' : '80');
  return `${isSecure ? 'wss' : 'ws'}://${server.hostname}${port === '80' ? '' : `:${port}`}${path}`;
};

/**
 * Holds one channel. `init` points it to the current server and login. Its caller supplies the class, so that the start
 * doesn't load that code.
 */
const createManager = (label: string) => ({
  instance: undefined as WsManagerUtils | undefined,

  init(Channel: typeof WsManagerUtils, handler: SocketHandler, sid?: string) {
    const path = `/ws/${label}/${getSettings().platform}${sid ? `/${sid}` : ''}`;
    const url = buildSocketUrl(RuntimeData.apiServer, path);
    if (this.instance) this.instance.setTarget(handler, url);
    else this.instance = new Channel(label, handler, url);
    return this.instance;
  },
});

/** The chat channel, which belongs to one login. */
export const ChatWsManager = createManager('chat');

/** The notice channel, open from the first screen to the end of the process. */
export const NoticeWsManager = createManager('notice');
