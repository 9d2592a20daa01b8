/*
 * Shows a red packet that the opening page hands over, followed by the list of its shares, which
 * is loaded here. The packet's rows need no request, so they stay visible when the shares can't be
 * loaded. The loaded shares also give the count of hits among those rows, which turns into dashes
 * on a failure.
 */
import { formatDecimal } from '../../../domain/bets/formatDecimal';
import type { RedPacketReceiveLog } from '../../../domain/chat/RedPacketReceiveLog';
import type { RedPacketRecord } from '../../../domain/chat/RedPacketRecord';
import { DateUtil } from '../../../domain/time/DateUtil';
import type { PageArgs } from '../../../navigation/Pages';
import { RedPacketApi } from '../../../server/apis/RedPacketApi';
import { useAppState } from '../../../store/useAppState';
import { ChatAvatar } from '../../../ui/chat/ChatAvatar';
import { Failure } from '../../../ui/page/Failure';
import { Page } from '../../../ui/page/Page';
import { type InfoRow, InfoRows } from '../../../ui/rows/InfoRows';
import { LineTitleBar } from '../../../ui/rows/LineTitleBar';
import { useLoad } from '../../../ui/useLoad';
import { ShareMarks } from '../../redpacket/shared/ShareMarks';
import { nameRole } from '../shared/describeRedPacket';
import styles from './RedPacketDetail.module.css';

/**
 * Each kind has an entry, because `listRows` calls one for every packet, even when the row is then
 * hidden. For thunder the wording depends on who sent the packet, and for cattle on the amount: 8
 * reads as a gain, 0 and -8 as a payment.
 */
const resultLabels = {
  thunder: ({ isSender }: RedPacketRecord) => (isSender ? '发包赢取金额：' : '中雷赔付金额：'),
  cattle: ({ resultMoney }: RedPacketRecord) =>
    Number(resultMoney) > 0 ? '牛牛赢取金额：' : '牛牛赔付金额：',
  normal: () => '',
};

/**
 * `odds` and `hits` are passed in as text because the packet doesn't hold them. The odds from the
 * config apply to thunder only, and cattle shows the fixed 1,2,3. Contents are built even for
 * hidden rows, so a missing amount gives "undefined元", and the `isShown` tests against undefined
 * must stay to keep it off the page. An amount of 0 still passes them.
 */
const listRows = (packet: RedPacketRecord, odds: string, hits: string): readonly InfoRow[] => {
  const { id, kind, createdTime, receivedMoney, backMoney, resultMoney } = packet;
  const isThunder = kind === 'thunder';
  const isGame = kind !== 'normal';
  return [
    { label: '红包编号：', content: id, copyText: id },
    { label: '红包总额：', content: packet.totalMoney && `${packet.totalMoney}元` },
    { label: '红包个数：', content: `${packet.quantity}个` },
    { label: '雷号：', content: packet.thunderNum, isShown: isThunder },
    { label: '赔率：', content: isThunder ? odds : '1,2,3', isShown: isGame },
    { label: '玩法：', content: nameRole(packet) },
    { label: '中雷个数：', content: hits, isShown: isThunder },
    {
      label: '领取金额：',
      content: `${receivedMoney}元`,
      isShown: receivedMoney !== undefined && kind !== 'cattle',
    },
    { label: '红包退回金额：', content: `${backMoney}元`, isShown: backMoney !== undefined },
    {
      label: '红包发放时间：',
      content: createdTime && DateUtil.formatDateTimeFromMilliseconds(createdTime),
    },
    {
      label: resultLabels[kind](packet),
      content: `${resultMoney}元`,
      isLead: true,
      isShown: isGame && resultMoney !== undefined,
    },
  ];
};

/** A share and its receiver. */
const Share = ({ share }: { readonly share: RedPacketReceiveLog }) => (
  <li className={styles.share}>
    <ChatAvatar name={share.avatar} size={90} />
    <span className={styles.name}>
      {share.nickName}
      <ShareMarks share={share} />
    </span>
    <span className={styles.taken}>
      领取金额：{share.receiveMoney}元<time>{share.receiveTime}</time>
    </span>
  </li>
);

/** The member's part in a red packet, and everyone's shares. */
export const RedPacketDetail = ({ packet }: PageArgs<'RedPacketDetail'>) => {
  // The one figure taken from the app's config rather than from the packet or its shares.
  const odds = useAppState((state) => state.redPacketConfig.thunderSettlementBonus);
  // The empty default lets the list and the count work before the shares have arrived.
  const {
    value: shares = [],
    error,
    reload,
  } = useLoad(() => RedPacketApi.findReceiveLogs(packet.id));
  // A share is a hit when it has a `hitThunderString` at all, whatever the text says. With ten
  // shares of which two have one, the row shows 2.
  const hits = shares.filter(({ hitThunderString }) => hitThunderString !== undefined);
  return (
    <Page>
      <div className={styles.packet}>
        <InfoRows
          rows={listRows(
            packet,
            formatDecimal(odds),
            error === undefined ? String(hits.length) : '--',
          )}
          title={packet.remark}
        />
        <LineTitleBar title="领取详情" />
        {error !== undefined && <Failure error={error} isLine onRetry={reload} />}
        <ul>
          {shares.map((share, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: shares have no id, and their order never changes.
            <Share key={index} share={share} />
          ))}
        </ul>
      </div>
    </Page>
  );
};
