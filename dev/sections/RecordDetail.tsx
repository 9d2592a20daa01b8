import { OpenCodeBalls } from '../../src/ui/lottery/OpenCodeBalls';
import { LineInfo } from '../../src/ui/rows/LineInfo';
import { LineTitleBar } from '../../src/ui/rows/LineTitleBar';
import { Toned } from '../../src/ui/rows/Toned';
import styles from './Records.module.css';

const balls = ['8', '2', '6', '1', '3'].map((value) => ({ value, isNumber: true }));

/** One record in full. */
export const RecordDetail = () => (
  <div className={styles.list}>
    <LineTitleBar title="岚辉三分彩" />
    <LineInfo content="8012701012109" copyText="8012701012109" label="订单号：" />
    <LineInfo content="20270101404" label="期数：" />
    <LineInfo content="98.00 元" isLead label="派彩：" />
    <LineInfo content="定位胆" label="玩法：" />
    <LineInfo content="2027-01-01 20:09:42" label="投注时间：" />
    <LineInfo content={<OpenCodeBalls balls={balls} lotteryId={1000} />} label="开奖号码：" />
    <LineInfo content={<Toned text="中奖" tone="won" />} label="开奖状态：" />
    <LineTitleBar title="投注详情" />
    <LineInfo content="3,8" label="万位：" />
    <LineInfo
      content="01,02,03,04,05,06,07,08,09,10,11,12,13,14,15,16,17,18,19,20,21,22,23,24"
      label="百位："
    />
  </div>
);
