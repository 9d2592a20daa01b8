import styles from './CheckBoxTitle.module.css';
import { ZuCheckbox } from './ZuCheckbox';

interface Props {
  readonly text: string;
  readonly value: boolean;
  readonly onChanged: (value: boolean) => void;
}

/** A check box with a caption that can be tapped as well. */
export const CheckBoxTitle = ({ text, value, onChanged }: Props) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: ZuCheckbox holds the input.
  <label className={styles.title}>
    <ZuCheckbox
      label={text}
      value={value}
      onChange={(next) => onChanged(next === true)}
      materialTapTargetSize="shrinkWrap"
    />
    {text}
  </label>
);
