import type { LotteryInfo } from '../../domain/lottery/LotteryInfo';
import { RouterBuy } from '../../navigation/RouterBuy';
import { DrawnLottery } from '../../ui/lottery/DrawnLottery';
import { LeftTime } from '../../ui/lottery/LeftTime';
import { useDraws } from '../../ui/lottery/useDraws';

/** A lottery with its last numbers and the time left in the current draw. Opens its betting page. */
export const LotteryCellWidget = ({ lottery }: { readonly lottery: LotteryInfo }) => {
  const [draws] = useDraws([lottery.id]);
  return (
    <DrawnLottery draws={draws} lottery={lottery} onPress={() => RouterBuy.goLottery(lottery)}>
      <LeftTime draws={draws} />
    </DrawnLottery>
  );
};
