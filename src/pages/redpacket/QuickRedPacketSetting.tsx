/*
 * Edits the preset numbers for cattle and thunder packets. The stored presets are read once,
 * changed in a working copy, and written back only when the user saves. Each group of fields is
 * bound to one list of the copy, and a change to a field replaces that list as a whole.
 */
import { useState } from 'react';
import { RuntimeData } from '../../device/RuntimeData';
import { QuickPresets } from '../../domain/chat/QuickPresets';
import { usePage } from '../../navigation/PageContext';
import { Button } from '../../ui/Button';
import { NumberField } from '../../ui/keyboard/NumberField';
import { Page } from '../../ui/page/Page';
import { LineTitleBar } from '../../ui/rows/LineTitleBar';
import styles from './QuickRedPacketSetting.module.css';

interface Props {
  /**
   * Joined with the name and a place counted from 1 to label a field for screen readers, as in
   * "牛牛金额1".
   */
  readonly packet: '牛牛' | '扫雷';
  readonly name: '金额' | '个数';
  readonly unit: string;
  /**
   * Counts characters: 5 for the amounts and 2 for the quantities.
   */
  readonly maxLength: number;
  /**
   * The length of the list sets the number of fields. A list of four gets an extra style.
   */
  readonly values: readonly string[];
  /**
   * Receives a full new list, never a changed old one. Typing "50" in the second field of ["10",
   * "20"] passes on ["10", "50"].
   */
  readonly onChange: (values: readonly string[]) => void;
}

/** A field for each number of a list. */
const PresetFields = ({ packet, name, unit, maxLength, values, onChange }: Props) => (
  <fieldset
    aria-label={packet + name}
    className={values.length === 4 ? `${styles.presets} ${styles.four}` : styles.presets}
  >
    <p>{name}设定：</p>
    {values.map((value, place) => (
      <NumberField
        aria-label={`${packet}${name}${place + 1}`}
        end={<span>{unit}</span>}
        hint=""
        // biome-ignore lint/suspicious/noArrayIndexKey: fields have no other key.
        key={place}
        maxLength={maxLength}
        onChange={(text) => onChange(Object.assign([...values], { [place]: text }))}
        value={value}
      />
    ))}
  </fieldset>
);

/** Sets the presets of the quick packet sheets on this device. */
export const QuickRedPacketSetting = () => {
  const page = usePage<'QuickRedPacketSetting'>();
  // Stays the same while the page is open, so the reset button goes back to what was stored on
  // opening. Resetting changes the fields and doesn't write to the device.
  const [stored] = useState(() => QuickPresets.read(RuntimeData.get('quickRedPacketSetting')));
  const [presets, setPresets] = useState(stored);
  // Supplies the values and the handler for one list, so that the other lists stay as they are
  // when it changes.
  const bind = (key: keyof QuickPresets) => ({
    values: presets[key],
    onChange: (values: readonly string[]) => setPresets({ ...presets, [key]: values }),
  });
  // Leaving the page in another way drops the edits, as nothing is written before this.
  const save = () => {
    RuntimeData.set('quickRedPacketSetting', presets, true);
    page.close();
  };
  return (
    <Page>
      <LineTitleBar title="牛牛红包快捷设定" />
      <PresetFields maxLength={5} name="金额" packet="牛牛" unit="元" {...bind('cattleMoneys')} />
      <PresetFields
        maxLength={2}
        name="个数"
        packet="牛牛"
        unit="个"
        {...bind('cattleQuantitys')}
      />
      <LineTitleBar title="扫雷红包快捷设定" />
      <PresetFields
        maxLength={5}
        name="金额"
        packet="扫雷"
        unit="元"
        {...bind('thunderPacketMoneys')}
      />
      <div className={styles.buttons}>
        <Button look="outlined" onClick={() => setPresets(stored)}>
          重置
        </Button>
        <Button onClick={save}>保存</Button>
      </div>
    </Page>
  );
};
