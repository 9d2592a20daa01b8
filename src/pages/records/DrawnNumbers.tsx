import type { LotteryOrder } from '../../domain/orders/LotteryOrder';
import { OpenCodeBalls } from '../../ui/lottery/OpenCodeBalls';

/** The draw that a bet was on, as balls; what isn't a plain row of numbers stays as it was sent. */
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
