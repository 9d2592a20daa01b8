import type { Json, JsonMap } from '../../../domain/json/parseJson';
import { shorten } from '../../../domain/text/shorten';
import { eventBus } from '../../../store/eventBus';
import { ShareOrderMessageEvent } from '../../../store/events/ChatEvents';
import { Icon } from '../../../ui/Icon';
import { iconShare } from '../../../ui/icons/chat';
import styles from './ShareOrderCard.module.css';

/** The card shows two lines of each text, and no bet has more than ten texts. More would only block the phone. */
const MOST_CHARACTERS = 80;
const MOST_TEXTS = 20;

/** Returns a value from another member's client as text, if it is readable. */
const readText = (value: Json | undefined) =>
  typeof value === 'string' || typeof value === 'number'
    ? shorten(String(value), MOST_CHARACTERS)
    : '';

const listContent = (detail: Json | undefined) =>
  typeof detail === 'object' && detail !== null
    ? Object.entries(detail)
        .slice(0, MOST_TEXTS)
        .map(([label, value]) => `${readText(label)}:${readText(value)};`)
    : [];

interface LineProps {
  readonly label: string;
  readonly texts: readonly string[];
}

/** Omits a line without a value. */
const CardLine = ({ label, texts }: LineProps) =>
  texts.some(Boolean) && (
    <div>
      <dt>{label}</dt>
      <dd>
        {texts.map((text, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines keep their order
          <p key={place}>
            <bdi>{text}</bdi>
          </p>
        ))}
      </dd>
    </div>
  );

interface Props {
  readonly order: JsonMap;
}

/** A shared bet. Others can place the same bet until it has won. */
export const ShareOrderCard = ({ order }: Props) => {
  const money = readText(order.totalMoney);
  const winningMoney = readText(order.winningMoney);
  return (
    <div className={styles.card}>
      <p className={styles.head}>
        {winningMoney ? '中奖' : '投注'}
        <Icon path={iconShare} size={48} />
      </p>
      <div className={styles.end}>
        {winningMoney ? (
          <p className={styles.badge}>派彩{winningMoney}元</p>
        ) : (
          <button onClick={() => eventBus.post(new ShareOrderMessageEvent(order))} type="button">
            <span className={styles.badge}>跟投</span>
          </button>
        )}
      </div>
      <dl className={styles.lines}>
        <CardLine label="彩种：" texts={[readText(order.lotteryName)]} />
        <CardLine label="期号：" texts={[readText(order.expect)]} />
        <CardLine label="玩法：" texts={[readText(order.playMode)]} />
        <CardLine label="内容：" texts={listContent(order.bettingContentDetail)} />
        <CardLine label="金额：" texts={[money && `${money}元`]} />
      </dl>
    </div>
  );
};
