/*
 * Shows the choice that it is given and sends every edit to the trace, keeping no state of its
 * own. With the model 'doubly', draws, stake and growth can be edited in place. With another model
 * the same entries are locked, the profit target is shown as text, and a button opens the dialog
 * that edits them.
 */
import type { TraceChoice } from '../../domain/trace/planTrace';
import { openDialog } from '../../ui/dialog/openDialog';
import { LTextButton } from '../betting/shared/LTextButton';
import type { Trace } from './createTrace';
import { TargetDialog } from './TargetDialog';
import styles from './TraceChoices.module.css';
import { TraceEntry } from './TraceEntry';

/**
 * A button is checked only if its factor equals `traceDoubleTimes`, so a value outside 1 to 7
 * would check none.
 */
const factors = [1, 2, 3, 4, 5, 6, 7];

interface Props {
  readonly trace: Trace;
  readonly choice: TraceChoice;
  /**
   * Matters only for a plan with a profit target: adds the note that the profit counts with the
   * highest odds.
   */
  readonly hasMixedOdds: boolean;
}

/** Sets the number of draws, the stake and its growth. The settings of a plan with a profit target open in a dialog. */
export const TraceChoices = ({ trace, choice, hasMixedOdds }: Props) => {
  const unit = trace.moneyUnitText;
  const isDoubling = choice.traceModel === 'doubly';
  // Only one of the two targets counts. With `traceByPercent` and 30 this gives "30%", otherwise
  // the amount directly followed by the money unit.
  const target = choice.traceByPercent
    ? `${choice.traceMinWonPercent}%`
    : choice.traceMinWonAmount + unit;
  return (
    <section className={styles.choices}>
      <div className={styles.entries}>
        <div>
          <span>追号期数</span>
          <TraceEntry
            name="追号期数"
            unit="期"
            value={choice.traceNumber}
            isDisabled={!isDoubling}
            onChange={trace.typeNumber}
          />
        </div>
        {isDoubling ? (
          <div>
            <span>翻数</span>
            <TraceEntry name="翻数" unit="翻" value={choice.traceDoubleTimes} isDisabled />
          </div>
        ) : (
          <p>
            全程最低盈利<b>{target}</b>
            {hasMixedOdds && '按最高赔率计算'}
          </p>
        )}
        <div>
          <span>单注</span>
          <TraceEntry
            name="单注"
            unit={unit}
            isStake
            value={choice.traceUnitPrice}
            isDisabled={!isDoubling}
            onChange={trace.typeUnitPrice}
          />
        </div>
      </div>
      {isDoubling ? (
        <div className={styles.factors}>
          {factors.map((factor) => (
            <LTextButton
              key={factor}
              label={`${factor}翻`}
              checked={factor === choice.traceDoubleTimes}
              onPressed={() => trace.change({ traceDoubleTimes: factor })}
            />
          ))}
        </div>
      ) : (
        <button
          type="button"
          className={styles.target}
          onClick={() => openDialog(<TargetDialog trace={trace} />, { leaveBy: 'nothing' })}
        >
          修改追号方案&gt;
        </button>
      )}
    </section>
  );
};
