import type { PageArgs } from '../../../navigation/Pages';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { firstMessages } from '../../../services/chat/firstMessages';

/** Opens a conversation. Its messages are read while the empty page is painted. */
export const openConversation = (args: PageArgs<'ChatWindow'>) => {
  firstMessages.request(args);
  RouteHelper.pushWidget('ChatWindow', args);
};
