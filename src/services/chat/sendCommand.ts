import type { DataOf, Message2ServerCmd } from '../../server/sockets/commands';
import { ChatWsManager } from '../../server/sockets/socketManagers';

/**
 * Sends a command on the chat channel. False while the channel is down: then nothing has happened. What comes of it
 * reaches the store and the event bus.
 */
export const sendCommand = <Cmd extends Message2ServerCmd>(cmd: Cmd, ...data: DataOf<Cmd>) =>
  ChatWsManager.instance?.sendMessage(cmd, ...data) ?? false;
