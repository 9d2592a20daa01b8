import type { DataOf, Message2ServerCmd } from '../../server/sockets/commands';
import { ChatWsManager } from '../../server/sockets/socketManagers';

/**
 * Sends a command on the chat channel. Returns false if the channel is down. Results arrive in the store or as
 * events.
 */
export const sendCommand = <Cmd extends Message2ServerCmd>(cmd: Cmd, ...data: DataOf<Cmd>) =>
  ChatWsManager.instance?.sendMessage(cmd, ...data) ?? false;
