import type { JsonMap } from '../../src/domain/json/parseJson';
import { Refusal } from '../protocol/Refusal';
import type { Account, Accounts } from '../state/Accounts';
import type { Clock } from '../state/Clock';
import { Mailbox } from './Mailbox';

/** An account's identity in the chat. */
export interface Member {
  readonly account: Account;
  /** The id in the chat, not the account's id. */
  readonly id: string;
  readonly mailbox: Mailbox;
  nickName: string;
  /** The name by which others can search for the member. Empty until chosen. */
  chatAccount: string;
  chatAccountUpdateTime?: number;
  avatar: string;
  /** The client's sound settings as JSON text. */
  messageVideoSet: string;
  /** Whether the member has ever opened the chat. */
  hasEntered: boolean;
}

/** The data of a member that clients receive. */
export const describeMember = (member: Member): JsonMap => ({
  id: member.id,
  uid: member.account.id,
  nickName: member.nickName,
  chatAccount: member.chatAccount,
  ...(member.chatAccountUpdateTime && { chatAccountUpdateTime: member.chatAccountUpdateTime }),
  avatar: member.avatar,
  online: member.mailbox.isOnline,
  vipLevelNum: member.account.vipLevel,
  messageVideoSet: member.messageVideoSet,
});

const findId = (account: Account) => String(1_000_000_000 + account.id);

export class Members {
  readonly #known = new Map<Account, Member>();

  constructor(
    private readonly accounts: Accounts,
    private readonly clock: Clock,
  ) {}

  of(account: Account): Member {
    if (account.kind === 101) throw new Refusal('chat_closed', '对不起，试玩账号不能使用此功能');
    const known = this.#known.get(account);
    if (known) return known;
    const member: Member = {
      account,
      id: findId(account),
      mailbox: new Mailbox(this.clock),
      nickName: account.name,
      chatAccount: account.isSeed ? account.name : '',
      avatar: `user/${(account.id % 20) + 1}.png`,
      messageVideoSet: '{"isOpen":true,"disableFriends":[],"openGroups":[]}',
      hasEntered: false,
    };
    this.#known.set(account, member);
    return member;
  }

  find(id: string): Member {
    const account = this.accounts.all.find((candidate) => findId(candidate) === id);
    if (!account) throw new Refusal('member_unknown', '用户不存在');
    return this.of(account);
  }

  findByChatAccount(text: string): Member | undefined {
    const name = text.toLowerCase();
    return [...this.#known.values()].find(
      ({ chatAccount }) => name && chatAccount.toLowerCase() === name,
    );
  }
}
