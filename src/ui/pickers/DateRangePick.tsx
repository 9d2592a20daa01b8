import type { DateRange } from '../../domain/time/DateRange';
import { DateUtil } from '../../domain/time/DateUtil';
import { Icon } from '../Icon';
import { iconDown } from '../icons/common';
import { useToday } from '../useToday';
import styles from './DateRangePick.module.css';

interface DayProps {
  readonly label: string;
  readonly day: string;
  readonly earliest: string;
  readonly latest: string;
  readonly onPick: (day: string) => void;
}

/** A date that opens the phone's date picker. */
const Day = ({ label, day, earliest, latest, onPick }: DayProps) => (
  <label className={styles.day}>
    {day}
    <Icon path={iconDown} size={48} />
    <input
      aria-label={label}
      max={latest}
      min={earliest}
      onChange={({ currentTarget: input }) => {
        // Some pickers offer days outside the limits, and an incomplete date is empty.
        if (input.value && input.validity.valid) onPick(input.value);
      }}
      onClick={({ currentTarget: input }) => {
        if ('showPicker' in input) input.showPicker();
      }}
      required
      type="date"
      value={day}
    />
  </label>
);

interface Props extends DateRange {
  /** Called with both dates after each choice. The page passes them back as props. */
  readonly callback: (range: DateRange) => void;
}

/** Selects a start and an end date within the last hundred days. */
export const DateRangePick = ({ startDate, endDate, callback }: Props) => {
  const today = useToday();
  const latest = DateUtil.formatDate(today);
  return (
    <div className={styles.range}>
      <Day
        day={startDate}
        earliest={DateUtil.formatDate(DateUtil.changeDay(-100, today))}
        label="开始日期"
        latest={latest}
        onPick={(day) => callback({ startDate: day, endDate })}
      />
      <span className={styles.to}>至</span>
      <Day
        day={endDate}
        earliest={startDate}
        label="结束日期"
        latest={latest}
        onPick={(day) => callback({ startDate, endDate: day })}
      />
    </div>
  );
};
