import { type RouteFlags, RouteHelper } from '../../../navigation/RouteHelper';
import { sendCommand } from '../../../services/chat/sendCommand';
import { checkChat } from '../../../ui/checkChat';

const titles = { nickName: '请输入昵称', chatAccount: '请输入汀语账号' };

/**
 * Lets the user edit the nickname or chat account. The new profile arrives from the server if it accepts the change.
 */
export const editProfile = async (
  key: keyof typeof titles,
  text: string | undefined = '',
  flags?: RouteFlags,
) => {
  const args = { title: titles[key], text, canSave: checkChat };
  const edited = await RouteHelper.pushWidget('TextEditWidget', args, flags);
  if (edited !== undefined) sendCommand('saveChatUserInfo', { [key]: edited });
};
