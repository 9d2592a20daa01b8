import type { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { OpenCodeBalls } from '../../ui/lottery/OpenCodeBalls';

/** The drawn numbers as balls. Any other text is shown as sent. */
export const DrawnNumbers = ({
  lotteryId = 0,
  openCode,
}: Pick<LotteryOrder, 'lotteryId' | 'openCode'>) =>
  /^\d+(,\d+)*$/.test(openCode) ? (
    <OpenCodeBalls
      balls={openCode.split(',').map((value) => ({ value, isNumber: true }))}
      lotteryId={lotteryId}
    />
  ) : (
    openCode
  );
