import { findLotteryFamily } from '../../domain/lottery/LotteryFamily';
import type { OpenCodeSplit } from '../../domain/lottery/OpenCodeSplit';
import { getBallColor } from './getBallColor';
import styles from './OpenCode.module.css';
import { OpenCodeK3 } from './OpenCodeK3';

/** The platform's colours, adjusted so that the numbers are readable in daylight. */
const tones: Readonly<Record<string, string>> = {
  '#F44336': 'var(--red)',
  '#2196F3': 'var(--ball-blue)',
  '#4CAF50': 'var(--ball-green)',
  '#9E9E9E': 'var(--ink-3)',
  '#0092DD': '#007BBB',
  '#FF2600': '#D92000',
};

const lightColors = ['#E6DE00', '#FF7600', '#17E2E5', '#BFBFBF'];

/** Longer texts and more balls are faults of the server. Shown in full, they would cover the page. */
const LONGEST = 4;
const MOST = 20;

interface Props {
  readonly lotteryId: number;
  readonly balls: readonly OpenCodeSplit[];
  /** Pixels of the 1080-wide drawing. */
  readonly size?: number;
  readonly fontSize?: number;
}

/** The numbers of a draw as balls, as squares for races, or as dice for quick-three. */
export const OpenCodeBalls = ({
  lotteryId,
  balls,
  size = 63,
  fontSize = Math.floor(size * 0.6),
}: Props) => {
  const family = findLotteryFamily(lotteryId);
  return (
    <span className={styles.balls} style={{ fontSize: `max(${fontSize / 100}rem, 11px)` }}>
      {balls.slice(0, MOST).map((drawn, position) => {
        const ball = drawn.value.length > LONGEST ? { ...drawn, value: '-' } : drawn;
        const key = String(position);
        if (family === 'K3') return <OpenCodeK3 key={key} code={Number(ball.value)} />;
        const color = getBallColor(lotteryId, ball, position);
        if (!ball.isNumber) return <span key={key}>{ball.value}</span>;
        return (
          <b
            key={key}
            className={family === 'PK10' ? styles.square : styles.ball}
            style={{
              minWidth: `${size / 100}rem`,
              background: color && (tones[color] ?? color),
              color: color && lightColors.includes(color) ? 'var(--ink)' : 'var(--card)',
            }}
          >
            {family === 'PK10' ? ball.value.replace(/^0(?=\d)/, '') : ball.value}
          </b>
        );
      })}
    </span>
  );
};
