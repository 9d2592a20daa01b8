import { useIsOpen } from '../navigation/PageContext';
import type { DataOf, Message2ServerCmd } from '../server/sockets/commands';
import { sendCommand } from '../services/chat/sendCommand';
import { checkChat } from './checkChat';

/**
 * Returns a function that sends a chat command for a page. It returns false, and sends nothing, if the channel is down,
 * which the user is told, or if the page has closed, for example after the first press of a double tap.
 */
export const useSendCommand = () => {
  const isOpen = useIsOpen();
  return <Cmd extends Message2ServerCmd>(cmd: Cmd, ...data: DataOf<Cmd>): boolean =>
    isOpen() && checkChat() && sendCommand(cmd, ...data);
};
