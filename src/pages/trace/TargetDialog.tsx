/*
 * Edits the settings of a plan in a dialog along two paths. Draws and stake go through the trace's
 * typing actions, which plan anew and store the result, so cancelling doesn't undo them. The
 * profit target lives in local state until the user confirms, when `trace.change` merges it into
 * the stored choice.
 */
import { useState } from 'react';
import { readTraceTarget } from '../../domain/trace/traceEntries';
import { useObservable } from '../../store/useObservable';
import { ConfirmDialog } from '../../ui/dialog/ConfirmDialog';
import { CheckBoxTitle } from '../../ui/form/CheckBoxTitle';
import type { Trace } from './createTrace';
import styles from './TargetDialog.module.css';
import { TraceEntry } from './TraceEntry';
import { usePlannedTrace } from './usePlannedTrace';

/** Sets the profit target of a plan. Draws and stake apply at once, the target only after "生成方案". */
export const TargetDialog = ({ trace }: { readonly trace: Trace }) => {
  // This is the choice after the limits, so the two upper fields show what the plan really uses.
  const { choice } = usePlannedTrace(trace);
  const { traceByPercent, traceMinWonPercent, traceMinWonAmount } = useObservable(trace.choice);
  // The stored target only seeds this state: later changes of the store don't overwrite what the
  // user is typing. The keys match those of the choice, so the object can go to `trace.change` as
  // it is.
  const [target, setTarget] = useState({ traceByPercent, traceMinWonPercent, traceMinWonAmount });
  // Keeps both numbers, so switching to the amount and back shows the earlier percentage again.
  const setByPercent = (byPercent: boolean) => setTarget({ ...target, traceByPercent: byPercent });
  const unit = trace.moneyUnitText;
  return (
    <ConfirmDialog
      title="智能追号方案"
      titleBottomBorder={false}
      cancleText="取消"
      okText="生成方案"
      okPressed={() => trace.change(target)}
      body={
        <div className={styles.form}>
          <span>追号期数</span>
          <TraceEntry
            name="追号期数"
            unit="期"
            value={choice.traceNumber}
            onChange={trace.typeNumber}
          />
          <span>单注金额</span>
          <TraceEntry
            name="单注金额"
            unit={unit}
            isStake
            value={choice.traceUnitPrice}
            onChange={trace.typeUnitPrice}
          />
          <p>预期盈利</p>
          <CheckBoxTitle text="计划盈利率" value={target.traceByPercent} onChanged={setByPercent} />
          <TraceEntry
            name="盈利率"
            unit="%"
            value={target.traceMinWonPercent}
            isDisabled={!target.traceByPercent}
            onChange={(text) => setTarget({ ...target, traceMinWonPercent: readTraceTarget(text) })}
          />
          <CheckBoxTitle
            text="计划盈利额"
            value={!target.traceByPercent}
            onChanged={(byAmount) => setByPercent(!byAmount)}
          />
          <TraceEntry
            name="盈利额"
            unit={unit}
            value={target.traceMinWonAmount}
            isDisabled={target.traceByPercent}
            onChange={(text) => setTarget({ ...target, traceMinWonAmount: readTraceTarget(text) })}
          />
        </div>
      }
    />
  );
};
