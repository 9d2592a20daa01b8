import { useIsOpen } from '../navigation/PageContext';
import type { DataOf, Message2ServerCmd } from '../server/sockets/commands';
import { sendCommand } from '../services/chat/sendCommand';
import { checkChat } from './checkChat';

/**
 * Returns a function that sends a chat command and reports whether it could. If the channel is down, it tells the user.
 * Once the page is closing, it does nothing, which stops the second tap of a double tap.
 */
export const useSendCommand = () => {
  const isOpen = useIsOpen();
  return <Cmd extends Message2ServerCmd>(cmd: Cmd, ...data: DataOf<Cmd>): boolean =>
    isOpen() && checkChat() && sendCommand(cmd, ...data);
};
