import { LineSection } from '../../ui/rows/LineSection';
import { TableLine } from '../../ui/rows/TableLine';

/** The label of a total, its name in the answer, and an explanation. */
export type ReportLine<Key extends string> = readonly [label: string, key: Key, tip?: string];

interface Props<Key extends string> {
  /** Groups of related totals. The first line is the most important one. */
  readonly groups: readonly (readonly ReportLine<Key>[])[];
  readonly totals: Readonly<Record<Key, string>>;
}

/** Formats amounts with two decimals. Servers send more or fewer. Other texts, such as "--", stay as they are. */
const format = (total: string) => {
  const value = Number(total);
  return total.trim() && Number.isFinite(value) ? value.toFixed(2) : total;
};

/** The lines of a report. */
export const ReportLines = <Key extends string>({ groups, totals }: Props<Key>) =>
  groups.map((lines, place) => (
    <LineSection key={lines[0]?.[0]}>
      {lines.map(([label, key, tip = ''], index) => (
        <TableLine
          isLead={place + index === 0}
          key={key}
          label={label}
          tip={tip}
          value={format(totals[key])}
        />
      ))}
    </LineSection>
  ));
