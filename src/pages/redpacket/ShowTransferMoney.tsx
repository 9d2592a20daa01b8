/*
 * Follows one transfer from pending to received or returned. The page starts with the record it
 * was opened with, asks the server for a newer one while that is pending, and lets the receiver
 * decide. A settled record from either source goes through takeOver, which updates the page and
 * the chat message together. Whether describe returns an end label is the page's test for a
 * settled transfer.
 */
import { useState } from 'react';
import type { ChatTransferMoney } from '../../domain/chat/ChatTransferMoney';
import type { WithJson } from '../../domain/json/withJson';
import { DateUtil } from '../../domain/time/DateUtil';
import type { PageArgs } from '../../navigation/Pages';
import { ChatImApi } from '../../server/apis/ChatImApi';
import { renewBalance } from '../../services/account/balance';
import { changeTransfer } from '../../services/chat/changeTransfer';
import { settleTransfer } from '../../services/chat/settleTransfer';
import { useAppState } from '../../store/useAppState';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/Icon';
import { iconReturned } from '../../ui/icons/chat';
import { iconCheckCircle, iconClock } from '../../ui/icons/common';
import { Failure } from '../../ui/page/Failure';
import { Page } from '../../ui/page/Page';
import { usePayment } from '../../ui/payment/usePayment';
import { useLoad } from '../../ui/useLoad';
import { ShowPacketMoney } from './forms/ShowPacketMoney';
import styles from './ShowTransferMoney.module.css';

/**
 * Maps the state to an icon, a style and a text worded for the side that is looking. Code 1 is
 * received and code 2 returned; any other code, or no state at all, counts as pending.
 */
const describe = ({ receiveState }: ChatTransferMoney, isReceiver: boolean) => {
  if (receiveState?.code === 1)
    return {
      icon: iconCheckCircle,
      look: styles.received,
      text: isReceiver ? '已收款' : '对方已收款',
      end: '收款时间：',
    };
  if (receiveState?.code === 2)
    return { icon: iconReturned, look: styles.returned, text: '已退还', end: '退还时间：' };
  // Has no end label on purpose. The note, the buttons and the loading below all take its absence
  // to mean that the transfer is still open.
  return {
    icon: iconClock,
    look: styles.waiting,
    text: isReceiver ? '待确认收款' : '等待对方确认收款',
  };
};

/** The state of a transfer between friends. The receiver accepts it here or sends it back. */
export const ShowTransferMoney = ({ transferMoney, uuid }: PageArgs<'ShowTransferMoney'>) => {
  // The page argument is only the starting value. Later records replace it here, without a change
  // to the argument.
  const [transfer, setTransfer] = useState(transferMoney);
  const ownId = useAppState((state) => state.authInfo?.id);
  // Decides the wording and also who gets the buttons to accept or send back.
  const isReceiver = ownId === transfer.toUid;
  const { icon, look, text, end } = describe(transfer, isReceiver);
  const { id, transferTime, finishTime } = transfer;

  // The record is for this page, and the JSON it came from is for the message with this uuid.
  // Updating just one would leave the page and the conversation in different states.
  const takeOver = ({ record, json }: WithJson<ChatTransferMoney>) => {
    setTransfer(record);
    changeTransfer(uuid, json);
  };
  const { error, reload } = useLoad(async () => {
    // A settled transfer needs no request, so neither opening the page nor a reload asks for it
    // again.
    if (end) return;
    const answer = await ChatImApi.findTransferMoney(id);
    // An answer that says "pending" may be older than the user's decision.
    if (!describe(answer.record, isReceiver).end) return;
    // Reached only with a settled answer, so a late reply can't turn a received transfer back into
    // a pending one.
    takeOver(answer);
    // Money that was returned is in the balance again.
    renewBalance();
  });

  // True accepts the money and false sends it back. Both buttons share isBusy, so neither can be
  // pressed while the other's request is running.
  const { run: decide, isBusy } = usePayment(
    async (isAccepted: boolean) => {
      // If the outcome isn't "placed", the page keeps its pending record until the reload brings a
      // settled one, and the buttons stay for another try.
      const outcome = await settleTransfer(transfer, isAccepted);
      // The message shows the new state even if the user has left this page.
      if (outcome.kind === 'placed') takeOver(outcome.value);
      // The money may have gone back meanwhile, or moved despite the lost answer.
      else reload();
      // usePayment gets the outcome in either case, as it is the one that reports a refusal, here
      // by toast.
      return outcome;
    },
    { refusalBy: 'toast' },
  );

  return (
    <Page>
      <div className={styles.transfer}>
        <span className={look}>
          <Icon path={icon} size={210} />
        </span>
        <h2>{text}</h2>
        {transfer.transferMoney && <ShowPacketMoney money={transfer.transferMoney} />}
        {!end && (
          <p className={styles.note}>
            {isReceiver ? '1小时未领取，系统将自动返还' : '1小时对方未领取，系统将自动返还'}
            {isReceiver && (
              <button disabled={isBusy} onClick={() => decide(false)} type="button">
                立即返还
              </button>
            )}
          </p>
        )}
        {!end && isReceiver && (
          <Button isBig isBusy={isBusy} onClick={() => decide(true)}>
            确认收款
          </Button>
        )}
        {error !== undefined && <Failure error={error} isLine onRetry={reload} />}
        <p className={styles.times}>
          转账时间：{DateUtil.formatDateTimeFromMilliseconds(transferTime)}
          {end && finishTime !== undefined && (
            <>
              <br />
              {end}
              {DateUtil.formatDateTimeFromMilliseconds(finishTime)}
            </>
          )}
        </p>
      </div>
    </Page>
  );
};
