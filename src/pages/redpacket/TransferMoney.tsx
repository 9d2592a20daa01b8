/*
 * Looks up the friend by chat id in the store and shows the transfer form below the friend's name
 * and account. The form sits behind a code gate and a grade gate, in that order. If the id isn't
 * among the friends, an error page with a way back takes its place. A sent transfer closes the
 * page.
 */
import { useState } from 'react';
import { ChatUserInfo } from '../../domain/chat/ChatUserInfo';
import { usePage } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { useAppState } from '../../store/useAppState';
import { ErrorPage } from '../../ui/page/ErrorPage';
import { Page } from '../../ui/page/Page';
import { PartyHead } from '../chat/shared/PartyHead';
import { FriendTransferForm } from './forms/FriendTransferForm';
import { GoogleCodeGate } from './forms/GoogleCodeGate';
import { GradeGate } from './forms/GradeGate';
import { transferRefusal } from './forms/transferRefusal';

/** Sends money to the friend whose conversation is open. */
export const TransferMoney = ({ toChatId }: PageArgs<'TransferMoney'>) => {
  const page = usePage<'TransferMoney'>();
  // Read from the store on each change, so the form gives way to the error page if the friend is
  // removed while the page is open.
  const friend = useAppState((state) => state.chatMyFriends[toChatId]);
  // Kept here, above the gates, so the typed amount doesn't depend on the form staying mounted.
  const [amount, setAmount] = useState('');
  return (
    <Page>
      {friend ? (
        <GoogleCodeGate purpose="进行好友转账">
          <GradeGate text={transferRefusal}>
            <PartyHead
              avatar={friend.avatar}
              name={ChatUserInfo.getDtailName(friend)}
              note={friend.chatAccount}
            />
            <FriendTransferForm
              amount={amount}
              onChange={setAmount}
              onSent={page.close}
              toChatId={toChatId}
            />
          </GradeGate>
        </GoogleCodeGate>
      ) : (
        <ErrorPage text="好友不存在" buttonText="返回" callBack={page.close} />
      )}
    </Page>
  );
};
