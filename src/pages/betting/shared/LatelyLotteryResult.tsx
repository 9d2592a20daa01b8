import { useState } from 'react';
import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import type { OpenCodeSplit } from '../../../domain/lottery/OpenCodeSplit';
import { OpenCodeBalls } from '../../../ui/lottery/OpenCodeBalls';
import { Backdrop } from '../../../ui/page/Backdrop';
import { Failure } from '../../../ui/page/Failure';
import { LoadingSpinKitWaveWidget } from '../../../ui/page/LoadingSpinKitWaveWidget';
import { drawColumns, plainColumns, writeSides } from './drawColumns';
import styles from './LatelyLotteryResult.module.css';
import { useLatelyResults } from './useLatelyResults';

interface NumbersProps {
  readonly lotteryId: number;
  readonly balls: readonly OpenCodeSplit[];
  /** Shows whether each number of a race is big or small, odd or even, instead of the number. */
  readonly showsSides: boolean;
}

const Numbers = ({ lotteryId, balls, showsSides }: NumbersProps) => {
  if (showsSides)
    return (
      <span className={styles.sides}>
        {balls.map(({ value }, position) => (
          <span key={String(position)}>{writeSides(value, 5.5)}</span>
        ))}
      </span>
    );
  const look =
    findLotteryFamily(lotteryId) === 'SSC'
      ? { size: 50, fontSize: 38 }
      : { size: 56, fontSize: 34 };
  return <OpenCodeBalls lotteryId={lotteryId} balls={balls} {...look} />;
};

interface Props {
  readonly lotteryId: number;
  readonly isOpen: boolean;
  readonly onClose: () => void;
}

/** The table of the latest draws. A tap on it closes it. */
export const LatelyLotteryResult = ({ lotteryId, isOpen, onClose }: Props) => {
  const { value: results, error, reload } = useLatelyResults(lotteryId, isOpen);
  const [showsSides, setShowsSides] = useState(false);
  if (!isOpen) return null;

  const family = findLotteryFamily(lotteryId);
  const columns = family ? drawColumns[family] : plainColumns;
  const width = columns.reduce((sum, { flex }) => sum + flex, 0);
  const draws = results?.openResultList ?? [];

  return (
    <div className={styles.panel} data-family={family}>
      <table>
        <thead>
          <tr>
            {columns.map(({ title, flex, write }) => (
              <th key={title} style={{ width: `${(100 * flex) / width}%` }}>
                {title}
                {family === 'PK10' && !write && (
                  <button type="button" onClick={() => setShowsSides(!showsSides)}>
                    {showsSides ? '显示号码' : '大小单双'}
                  </button>
                )}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {draws.map((draw, index) => (
            <tr key={draw.expect}>
              {columns.map(({ title, write }) => (
                <td key={title}>
                  {write ? (
                    write(draw, { earlier: draws[index + 1], animals: results?.hk6BarAnimal })
                  ) : (
                    <Numbers
                      lotteryId={lotteryId}
                      balls={draw.listOpenCodeSplit}
                      showsSides={showsSides}
                    />
                  )}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
      <Backdrop onPress={onClose} />
      {!results && (
        <div className={styles.missing}>
          {error === undefined ? (
            <LoadingSpinKitWaveWidget text="数据加载中..." />
          ) : (
            <Failure error={error} onRetry={reload} />
          )}
        </div>
      )}
    </div>
  );
};
