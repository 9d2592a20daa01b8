/*
 * Shows a bet record in two titled blocks of label and content rows. Content may be plain text or
 * an element, as with the drawn balls and the toned status. Only the order number has a text to
 * copy.
 */
import { OpenCodeBalls } from '../../src/ui/lottery/OpenCodeBalls';
import { InfoRows } from '../../src/ui/rows/InfoRows';
import { Toned } from '../../src/ui/rows/Toned';
import styles from './Records.module.css';

/**
 * Each digit stays a string: '8' becomes a ball with the value '8' that is marked as a number.
 */
const balls = ['8', '2', '6', '1', '3'].map((value) => ({ value, isNumber: true }));

/** One record in full. */
export const RecordDetail = () => (
  <div className={styles.list}>
    <InfoRows
      rows={[
        { label: '订单号：', content: '8012701012109', copyText: '8012701012109' },
        { label: '期数：', content: '20270101404' },
        { label: '派彩：', content: '98.00 元', isLead: true },
        { label: '玩法：', content: '定位胆' },
        { label: '投注时间：', content: '2027-01-01 20:09:42' },
        { label: '开奖号码：', content: <OpenCodeBalls balls={balls} lotteryId={1000} /> },
        { label: '开奖状态：', content: <Toned text="中奖" tone="won" /> },
      ]}
      title="岚辉三分彩"
    />
    <InfoRows
      rows={[
        { label: '万位：', content: '3,8' },
        {
          label: '百位：',
          content: '01,02,03,04,05,06,07,08,09,10,11,12,13,14,15,16,17,18,19,20,21,22,23,24',
        },
      ]}
      title="投注详情"
    />
  </div>
);
