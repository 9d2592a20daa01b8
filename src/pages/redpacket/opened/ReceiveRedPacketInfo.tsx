/*
 * Shows a packet's result from two sources: the packet handed in, which a store event can replace,
 * and the detail loaded from the server. The dialog can therefore open before the member's share
 * is known. The event with the same uuid brings the newer packet and triggers a reload of the
 * list.
 */
import { useState } from 'react';
import { serverNow } from '../../../device/serverClock';
import { describePacketResult } from '../../../domain/chat/describePacketResult';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { RedPacketApi } from '../../../server/apis/RedPacketApi';
import { RefreshRedPacketEvent } from '../../../store/events/ChatEvents';
import { useAppState } from '../../../store/useAppState';
import { useEvent } from '../../../store/useEvent';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { PullToRefresh } from '../../../ui/list/PullToRefresh';
import { Failure } from '../../../ui/page/Failure';
import { LoadingSpinKitWaveWidget } from '../../../ui/page/LoadingSpinKitWaveWidget';
import { useLoad } from '../../../ui/useLoad';
import { useLocalTime } from '../../../ui/useLocalTime';
import styles from './Opened.module.css';
import { PacketHead } from './PacketHead';
import type { PacketMessage } from './PacketMessage';
import { Receiver } from './Receiver';

/** The content of a dialog with the result of a red packet: the member's share and those of others. */
export const ReceiveRedPacketInfo = ({
  uuid,
  packet: offered,
  relationType,
  avatar,
  nickName,
}: PacketMessage) => {
  const close = useCloseDialog();
  // Starts with the packet from the message and bridges the time until the detail is there.
  const [known, setKnown] = useState(offered);
  const {
    value: detail,
    error,
    isLoading,
    reload,
  } = useLoad(() => RedPacketApi.findRedPacketInfoDetail(known.id));
  // The member's own share may arrive after the first answer.
  useEvent(RefreshRedPacketEvent, (event) => {
    // The event can concern another packet, so the uuid decides.
    if (event.uuid !== uuid) return;
    setKnown(event.packetInfo);
    reload();
  });

  const packet = detail?.packetInfo ?? known;
  // A detail loaded before the share arrived still says it isn't received. The known packet is
  // used then, so a share brought by the event shows without waiting for the reload.
  const { isReceived, userReceivedMoney } = detail?.isReceived ? detail : known;
  const ownUid = useAppState((state) => state.chatUserInfo?.uid);
  // In a chat with a friend, the sender is recognised by the uid from the chat profile.
  const isFriendSender = relationType === 'friend' && ownUid === packet.uid;
  // Before the detail is loaded, spreading it adds nothing and the result is described from the
  // packet alone. useLocalTime is a hook, so this call must stay outside conditions.
  const { end, taken } = describePacketResult(
    { ...detail, packet, isFriendSender },
    serverNow(useLocalTime()),
  );
  // The sender to a friend sees the total instead of a share. Either amount is drawn only if the
  // packet counts as received.
  const money = isFriendSender ? packet.totalMoney : userReceivedMoney;
  const kind = packet.packetType?.descrip ?? '红包';

  const openLedger = () => {
    // Closes the dialog before the ledger is opened.
    close();
    RouteHelper.pushWidget('BalanceRecordLogs');
  };

  // Once there is a detail, a failed reload puts its error in a line above the list. Without one,
  // the error or the spinner takes the list's place. An empty share id never counts as the
  // luckiest, even if receivedMaxId is empty too.
  return (
    <>
      <PacketHead
        avatar={avatar}
        end={
          <button onClick={openLedger} type="button">
            账户记录
          </button>
        }
      />
      <div className={styles.summary}>
        <h2>{nickName ? `${nickName}的${kind}` : kind}</h2>
        <p>{packet.remark}</p>
        {isReceived && money && (
          <p className={styles.money}>
            {money.amount}
            <small>元</small>
          </p>
        )}
        {end && <p>{end}</p>}
      </div>
      <p className={styles.taken}>
        {taken}
        {packet.thunderNum !== undefined && <b>雷号{packet.thunderNum}</b>}
      </p>
      <div className={styles.receivers}>
        {detail ? (
          <PullToRefresh isRefreshing={isLoading} onRefresh={reload}>
            {error !== undefined && <Failure error={error} isLine onRetry={reload} />}
            <ul>
              {detail.listData.map((share) => (
                <Receiver
                  isLuckiest={share.id !== '' && share.id === detail.receivedMaxId}
                  key={share.id}
                  share={share}
                />
              ))}
            </ul>
          </PullToRefresh>
        ) : error === undefined ? (
          <LoadingSpinKitWaveWidget />
        ) : (
          <Failure error={error} onRetry={reload} />
        )}
      </div>
    </>
  );
};
