/*
 * Edits a copy of the chart's settings and hands it over on confirmation. The table `lines`
 * describes the choices: each option carries the part of `TrendConfig` it stands for. One check,
 * `hasAll`, and one merge therefore serve numbers, orders and switches alike. `TrendIndex` opens
 * the dialog and writes the result into the chart's address.
 */
import { useState } from 'react';
import { useCloseDialog } from '../../ui/dialog/DialogContext';
import { DialogFrame } from '../../ui/dialog/DialogFrame';
import { CheckBoxTitle } from '../../ui/form/CheckBoxTitle';
import styles from './SelectTrendConfig.module.css';

/** The chart's settings, part of its address. */
export interface TrendConfig {
  /** The number of draws. */
  readonly pageSize: number;
  /**
   * Field names and values go into the chart's address as they stand, so renaming a field or
   * changing these words changes what the platform's page is asked for.
   */
  readonly orderBy: 'ASC' | 'DESC';
  /** Whether a line connects the hits. */
  readonly showPolyline: boolean;
  /** Whether the chart shows how long each number has been missing. */
  readonly showDisappear: boolean;
  readonly showStatistic: boolean;
}

interface Option {
  readonly text: string;
  /**
   * What the option sets. The options of one line set the same field, so that choosing one unticks
   * the others.
   */
  readonly change: Partial<TrendConfig>;
}

/**
 * Labels and texts are also React keys: labels must differ from each other, and so must the texts
 * within a line. For 50 the first line builds the text `近50期` and the change `{ pageSize: 50 }`.
 */
const lines: readonly { readonly label: string; readonly options: readonly Option[] }[] = [
  {
    label: '期数',
    options: [30, 50, 100, 120].map((pageSize) => ({
      text: `近${pageSize}期`,
      change: { pageSize },
    })),
  },
  {
    label: '排序',
    options: [
      { text: '期数升序', change: { orderBy: 'ASC' } },
      { text: '期数倒序', change: { orderBy: 'DESC' } },
    ],
  },
  {
    label: '折线',
    options: [
      { text: '显示折线', change: { showPolyline: true } },
      { text: '隐藏折线', change: { showPolyline: false } },
    ],
  },
  {
    label: '遗漏',
    options: [
      { text: '显示遗漏', change: { showDisappear: true } },
      { text: '隐藏遗漏', change: { showDisappear: false } },
    ],
  },
  {
    label: '统计',
    options: [
      { text: '显示统计', change: { showStatistic: true } },
      { text: '隐藏统计', change: { showStatistic: false } },
    ],
  },
];

/**
 * Tells whether an option is ticked. With `pageSize` 50, the change `{ pageSize: 50 }` gives true
 * and `{ pageSize: 30 }` false. An empty change would count as ticked.
 */
const hasAll = (config: TrendConfig, change: Partial<TrendConfig>) =>
  Object.entries(change).every(([key, value]) => config[key as keyof TrendConfig] === value);

interface Props {
  readonly config: TrendConfig;
  readonly onSelected: (config: TrendConfig) => void;
}

/** Selects the chart's settings, one option in each line. */
export const SelectTrendConfig = ({ config, onSelected }: Props) => {
  const close = useCloseDialog();
  // The draft starts from the current settings and lives as long as the dialog. Cancelling or
  // closing drops it; `onSelected` gets it whole, including the lines nobody touched.
  const [chosen, setChosen] = useState(config);
  return (
    <DialogFrame
      title="走势图设置"
      hasTitleLine
      onCross={close}
      buttons={[
        { text: '取消', color: 'grey', onPress: close },
        { text: '确定', onPress: () => onSelected(chosen) },
      ]}
    >
      <div className={styles.lines}>
        {lines.map(({ label, options }) => (
          <fieldset key={label} aria-label={label}>
            <span>{label}</span>
            {options.map(({ text, change }) => (
              <CheckBoxTitle
                key={text}
                text={text}
                value={hasAll(chosen, change)}
                onChanged={() => setChosen({ ...chosen, ...change })}
              />
            ))}
          </fieldset>
        ))}
      </div>
    </DialogFrame>
  );
};
