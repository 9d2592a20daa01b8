import { useIsOpen } from '../navigation/PageContext';
import type { DataOf, Message2ServerCmd } from '../server/sockets/commands';
import { sendCommand } from '../services/chat/sendCommand';
import { checkChat } from './checkChat';

/**
 * Returns a function that sends a chat command and reports whether it could. Tells the user if the channel is down.
 * Sends nothing once the page is closing, as after a double tap.
 */
export const useSendCommand = () => {
  const isOpen = useIsOpen();
  return <Cmd extends Message2ServerCmd>(cmd: Cmd, ...data: DataOf<Cmd>): boolean =>
    isOpen() && checkChat() && sendCommand(cmd, ...data);
};
