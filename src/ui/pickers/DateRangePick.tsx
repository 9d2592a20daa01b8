import { useState } from 'react';
import { DateUtil } from '../../domain/time/DateUtil';
import styles from './DateRangePick.module.css';

interface DayProps {
  readonly label: string;
  readonly day: Date;
  readonly earliest: Date;
  readonly latest: Date;
  readonly onOpen: () => void;
  readonly onPick: (day: Date) => void;
}

/** The date as text, with the phone's own date picker behind it. */
const Day = ({ label, day, earliest, latest, onOpen, onPick }: DayProps) => (
  <label className={styles.day}>
    {DateUtil.formatDate(day)}
    <input
      aria-label={label}
      max={DateUtil.formatDate(latest)}
      min={DateUtil.formatDate(earliest)}
      onChange={({ currentTarget: input }) => {
        // Some pickers offer days outside the limits, and a date half typed is empty.
        if (input.value && input.validity.valid) onPick(new Date(`${input.value}T00:00:00`));
      }}
      onClick={({ currentTarget: input }) => {
        if ('showPicker' in input) input.showPicker();
      }}
      onFocus={onOpen}
      required
      type="date"
      value={DateUtil.formatDate(day)}
    />
  </label>
);

interface Props {
  readonly startDate: Date;
  readonly endDate: Date;
  /** Told both dates after every pick; the page gives them back. */
  readonly callback: (startDate: Date, endDate: Date) => void;
}

/** A start and an end date within the last hundred days. */
export const DateRangePick = ({ startDate, endDate, callback }: Props) => {
  const [now, setNow] = useState(() => new Date());
  const readClock = () => setNow(new Date());
  return (
    <div className={styles.range}>
      <Day
        day={startDate}
        earliest={DateUtil.changeDay(-100, now)}
        label="开始日期"
        latest={now}
        onOpen={readClock}
        onPick={(day) => callback(day, endDate)}
      />
      <b>至</b>
      <Day
        day={endDate}
        earliest={startDate}
        label="结束日期"
        latest={now}
        onOpen={readClock}
        onPick={(day) => callback(startDate, day)}
      />
    </div>
  );
};
