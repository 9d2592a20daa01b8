/*
 * Answers the chat commands by which a member reads and changes their own profile. A save request
 * goes through saveProfile, which picks the saver named by the body's only key; the saver checks
 * the text and writes it into the member object. The updated profile is then sent to the member's
 * mailbox and announced through the friends list.
 */
import { MessageVideoSet } from '../../../src/domain/chat/MessageVideoSet';
import { type JsonMap, parseJson } from '../../../src/domain/json/parseJson';
import { readText, required } from '../../../src/domain/json/read';
import { Refusal } from '../../protocol/Refusal';
import type { Chat } from '../Chat';
import { describeMember, type Member } from '../Members';
import type { Commands } from './Command';

const month = 30 * 86_400_000;

const saveChatAccount = (chat: Chat, member: Member, chatAccount: string, now: number) => {
  if (!/^[a-z]\w{3,19}$/i.test(chatAccount))
    throw new Refusal('invalid_parameter', '汀语账号须以字母开头，由4至20个字母、数字或下划线组成');
  // Without an earlier change the time counts as 0, so a first change passes.
  if (now - (member.chatAccountUpdateTime ?? 0) < month)
    throw new Refusal('too_early', '汀语账号30天内只能修改一次');
  if (chat.members.findByChatAccount(chatAccount))
    throw new Refusal('account_exists', '该汀语账号已被使用');
  Object.assign(member, { chatAccount, chatAccountUpdateTime: now });
};

/** Clients save each part of the profile separately. */
const savers: Readonly<
  Record<string, (chat: Chat, member: Member, text: string, now: number) => void>
> = {
  nickName(_, member, text) {
    // The length is measured before trimming, so surrounding spaces count towards the 20.
    if (!text.trim() || text.length > 20)
      throw new Refusal('invalid_parameter', '昵称须为1至20个字');
    member.nickName = text.trim();
  },
  avatar(_, member, text) {
    if (!/^user\/\d+\.png$/.test(text)) throw new Refusal('invalid_parameter', '头像不存在');
    member.avatar = text;
  },
  chatAccount: saveChatAccount,
  messageVideoSet(_, member, text) {
    // The parsed result is dropped and the text is stored as received, so this call matters only
    // if it throws.
    MessageVideoSet.fromJson(parseJson(text));
    member.messageVideoSet = text;
  },
};

const saveProfile = (chat: Chat, member: Member, body: JsonMap) => {
  // An empty body gives the name '', which has no saver and is refused like a second key.
  const [name = '', ...others] = Object.keys(body);
  const save = savers[name];
  if (!save || others.length) throw new Refusal('invalid_parameter', '一次只能保存一项');
  save(chat, member, required(readText, body, name), chat.now());
};

export const profileCommands: Commands = {
  heartbeat: ({ tell }) => tell('heartbeat', 'ok'),
  getChatUserInfo: ({ tell, member }) => tell('chatUserInfo', describeMember(member)),
  saveChatUserInfo({ chat, member, body }) {
    saveProfile(chat, member, body);
    member.mailbox.tell('chatUserInfo', describeMember(member));
    chat.friends.announce(member);
  },
};
