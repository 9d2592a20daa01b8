import { Report } from '../../src/ui/report/Report';
import { LineSection } from '../../src/ui/rows/LineSection';
import { TableLine } from '../../src/ui/rows/TableLine';
import styles from './Records.module.css';

const tip = '盈利总额=投注盈利+优惠+礼金\n（投注盈利=派彩总额-有效投注总额）';

/** Returns the totals of some days. Fails if the range ends before it begins. */
const sumDays = async (startDate: string, endDate: string) => {
  await new Promise((resolve) => setTimeout(resolve, 800));
  const days = (Date.parse(endDate) - Date.parse(startDate)) / 86_400_000 + 1;
  if (days < 1) throw new Error('no days');
  return { income: (days * 153.68).toFixed(2), stakes: (days * 386).toFixed(2) };
};

export const Reports = () => (
  <div className={styles.list}>
    <Report ask={({ startDate, endDate }) => sumDays(startDate, endDate)}>
      {({ income, stakes }) => (
        <>
          <LineSection>
            <TableLine isLead label="盈利总额" tip={tip} value={income} />
            <TableLine label="有效投注总额" value={stakes} />
            <TableLine label="派彩总额" value="512.80" />
          </LineSection>
          <LineSection>
            <TableLine label="红包退回总额" value="0.00" />
            <TableLine label="系统奖励总额" value="2.00" />
          </LineSection>
        </>
      )}
    </Report>
  </div>
);
