import { useEffect, useEffectEvent, useState } from 'react';
import { Money } from '../../domain/money/Money';
import { DateRange } from '../../domain/time/DateRange';
import { ReportFrame } from '../../ui/report/ReportFrame';
import { useToday } from '../../ui/useToday';
import { ReportLines } from './ReportLines';
import styles from './SummaryReport.module.css';
import { summarySources } from './summarySources';

const lines = [
  [
    ['盈利总额', 'income'],
    ['有效投注总额', 'bets'],
    ['派彩总额', 'payouts'],
  ],
  [
    ['优惠总额', 'offers'],
    ['礼金总额', 'gifts'],
  ],
  [
    ['发包总额', 'sent'],
    ['抢包总额', 'taken'],
    ['红包获赔总额', 'won'],
    ['红包赔付总额', 'lost'],
    ['红包退回总额', 'returned'],
    ['系统奖励总额', 'rewards'],
  ],
  [['AG/BB小费', 'tips']],
] as const;
type Line = (typeof lines)[number][number][1];

type Source = keyof typeof summarySources;
const sources = Object.keys(summarySources) as readonly Source[];

/** The answer of each source, in thousandths of a 元. */
type Answers = Readonly<
  Partial<Record<Source, Readonly<Partial<Record<Line, number>>> | 'failed'>>
>;

/** Sums the answers so far. Every total is "--" before the first one. */
const addUp = (answers: Answers) => {
  const parts = Object.values(answers).filter((answer) => answer !== 'failed');
  const sum = (line: Line) => parts.reduce((cent, part) => cent + (part[line] ?? 0), 0);
  return Object.fromEntries(
    lines.flat().map(([, line]) => [line, parts.length ? Money.fromCent(sum(line)).amount : '--']),
  ) as Readonly<Record<Line, string>>;
};

/** The member's totals over all games, updated with each answer. */
export const SummaryReport = () => {
  const today = useToday();
  const [{ days, answers }, setState] = useState((): { days: DateRange; answers: Answers } => ({
    days: DateRange.ofToday(today),
    answers: {},
  }));

  const load = (wanted: readonly Source[]) => {
    for (const source of wanted)
      summarySources[source](days)
        .catch(() => 'failed' as const)
        .then((answer) =>
          // Other days may have been selected since the request.
          setState((present) =>
            present.days === days
              ? { days, answers: { ...present.answers, [source]: answer } }
              : present,
          ),
        );
  };
  const loadAll = useEffectEvent(() => load(sources));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other days need new answers.
  useEffect(() => loadAll(), [days]);

  const failed = sources.filter((source) => answers[source] === 'failed');
  const retry = () => {
    const known = Object.entries(answers).filter(([, answer]) => answer !== 'failed');
    setState({ days, answers: Object.fromEntries(known) });
    load(failed);
  };

  return (
    <ReportFrame
      {...days}
      callback={(range) => setState({ days: range, answers: {} })}
      isLoading={sources.some((source) => !answers[source])}
    >
      {failed.length > 0 && (
        <p className={styles.partial}>
          部分数据加载失败
          <button onClick={retry} type="button">
            刷新
          </button>
        </p>
      )}
      <ReportLines groups={lines} totals={addUp(answers)} />
    </ReportFrame>
  );
};
