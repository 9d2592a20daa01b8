import { RecordRow, type RecordTexts } from '../../src/ui/rows/RecordRow';
import type { TonedText } from '../../src/ui/rows/Toned';
import styles from './Records.module.css';

const stake = (amount: string): TonedText => ({ text: `-${amount}元`, tone: 'out' });
const time = new Date(2027, 0, 1, 20, 9, 42).getTime();

const records: readonly RecordTexts[] = [
  {
    caption: '订单号：8012701012109',
    time,
    name: '岚辉三分彩',
    detail: '第20270101404期',
    money: stake('30.00'),
    notes: [['定位胆', { text: '中奖，派彩98.00元', tone: 'won' }]],
  },
  {
    caption: '订单号：8012701011948',
    time,
    name: '岚辉六合彩',
    detail: '第20270101238期',
    money: stake('10.00'),
    notes: [['特码-两面', { text: '和局，退回本金10.00元', tone: 'returned' }]],
  },
  {
    caption: '会员名：山里人',
    time,
    name: '岚辉11选5',
    detail: '20270101231期',
    money: stake('8.00'),
    notes: [['任选-任选五', { text: '未开奖', tone: 'open' }]],
  },
  {
    caption: '交易单序号：5500218842',
    time,
    name: '足球',
    detail: '岚辉山地足球俱乐部,汀语海岸联合',
    money: stake('12000.00'),
    notes: [['让球 未有结果', { text: '可贏金额：10800.00元', tone: 'won' }]],
  },
  {
    caption: '订单号：8012701011948',
    time,
    name: '岚辉快3',
    detail: '共10期',
    money: stake('20.00'),
    notes: [
      ['从 20270101404 期追至 20270101413 期'],
      ['和值-和值', { text: '已完成', tone: 'quiet' }],
    ],
  },
  {
    name: '余额宝转入',
    money: { text: '50.00元', tone: 'won' },
    notes: [['2027-01-01 20:09:42', { text: '账户余额(1286.50)', tone: 'quiet' }]],
  },
];

/** Records of several kinds. The first is a button. */
export const Records = () => (
  <ul className={styles.list}>
    {records.map((record, index) => (
      <li key={`${record.caption} ${record.name}`}>
        <RecordRow {...record} {...(index === 0 && { onOpen: () => undefined })} />
      </li>
    ))}
  </ul>
);
