/*
 * Shows a date range picker, VIP badges with and without label or level, a share button and a
 * lottery picker. Both pickers are controlled: what they report is stored and handed back.
 */
import { useState } from 'react';
import { LotteryData } from '../../src/domain/lottery/LotteryData';
import { DateRange } from '../../src/domain/time/DateRange';
import { Button } from '../../src/ui/Button';
import { SelectLottery } from '../../src/ui/lottery/SelectLottery';
import { DateRangePick } from '../../src/ui/pickers/DateRangePick';
import { openShares } from '../../src/ui/share/Shares';
import { VipIcon } from '../../src/ui/VipIcon';
import styles from './Pickers.module.css';

export const Pickers = () => {
  // The function form computes the current month on the first render only. The range's fields are
  // then spread as the picker's props.
  const [days, setDays] = useState(() => DateRange.ofMonth(new Date()));
  // Undefined for an empty list, which hides the picker.
  const [lottery, setLottery] = useState(LotteryData.listInfos[0]);
  return (
    <>
      <DateRangePick {...days} callback={setDays} />
      <p>
        <VipIcon level={3} />
        山里人 <VipIcon label="VIP" level={5} />
        <VipIcon label="VIP" />
      </p>
      <Button
        onClick={() => openShares({ text: '{account}邀请您：{url}', url: 'https://t.example/' })}
      >
        推荐好友
      </Button>
      <div className={styles.box}>
        {lottery && <SelectLottery lottery={lottery} onSelected={setLottery} />}
      </div>
    </>
  );
};
