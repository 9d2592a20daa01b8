import { useState } from 'react';
import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import type { OpenCodeSplit } from '../../../domain/lottery/OpenCodeSplit';
import { errorMessage } from '../../../server/OapError';
import { Icon } from '../../../ui/Icon';
import { iconRefresh } from '../../../ui/icons/common';
import { LoadingSpinKitWaveWidget } from '../../../ui/LoadingSpinKitWaveWidget';
import { drawColumns, plainColumns } from './drawColumns';
import styles from './LatelyLotteryResult.module.css';
import { OpenCodeBalls } from './OpenCodeBalls';
import { useLatelyResults } from './useLatelyResults';

interface Props {
  readonly lotteryId: number;
  readonly isOpen: boolean;
  readonly onClose: () => void;
}

const writeRaceSides = ({ value }: OpenCodeSplit) =>
  (Number(value) > 5 ? '大' : '小') + (Number(value) % 2 === 1 ? '单' : '双');

/** The table of the latest draws. A tap on it closes it. */
export const LatelyLotteryResult = ({ lotteryId, isOpen, onClose }: Props) => {
  const { results, error, reload } = useLatelyResults(lotteryId, isOpen);
  const [showsSides, setShowsSides] = useState(false);
  if (!isOpen) return null;

  const family = findLotteryFamily(lotteryId);
  const columns = family ? drawColumns[family] : plainColumns;
  const width = columns.reduce((sum, { flex }) => sum + flex, 0);
  const draws = results?.openResultList ?? [];

  const drawBalls = (balls: readonly OpenCodeSplit[]) =>
    showsSides ? (
      <span className={styles.sides}>
        {balls.map((ball) => (
          <span key={ball.value}>{writeRaceSides(ball)}</span>
        ))}
      </span>
    ) : (
      <OpenCodeBalls
        lotteryId={lotteryId}
        balls={balls}
        size={family === 'SSC' ? 50 : 56}
        fontSize={family === 'SSC' ? 38 : 34}
      />
    );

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
                  {write
                    ? write(draw, { earlier: draws[index + 1], animals: results?.hk6BarAnimal })
                    : drawBalls(draw.listOpenCodeSplit)}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
      <button type="button" className={styles.cover} aria-label="关闭" onClick={onClose} />
      {!results && error !== undefined && (
        <button type="button" className={styles.failure} onClick={reload}>
          <Icon path={iconRefresh} />
          {errorMessage(error)}
        </button>
      )}
      {!results && error === undefined && (
        <div className={styles.loading}>
          <LoadingSpinKitWaveWidget text="数据加载中..." />
        </div>
      )}
    </div>
  );
};
