import { useIsOpen } from '../navigation/PageContext';
import type { DataOf, Message2ServerCmd } from '../server/sockets/commands';
import { sendCommand } from '../services/chat/sendCommand';
import { checkChat } from './checkChat';

/**
 * Sends what the member decides on a page. False while the chat can't be reached, which the member is told, and when the
 * page has closed, as it may have with the first of two quick presses: then nothing has happened.
 */
export const useSendCommand = () => {
  const isOpen = useIsOpen();
  return <Cmd extends Message2ServerCmd>(cmd: Cmd, ...data: DataOf<Cmd>): boolean =>
    isOpen() && checkChat() && sendCommand(cmd, ...data);
};
