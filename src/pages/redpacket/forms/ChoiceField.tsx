import { chooseInSheet } from '../../../ui/dialog/chooseInSheet';
import { Icon } from '../../../ui/Icon';
import { iconForward } from '../../../ui/icons/common';
import styles from './Forms.module.css';

interface Props {
  /** The name of the field. */
  readonly name: string;
  /** Shows the name in front of the choice. */
  readonly hasLabel?: boolean;
  readonly choices: readonly string[];
  readonly chosen: string;
  readonly onChoose: (choice: string) => void;
}

/** A form field that chooses one of a few texts in a sheet. */
export const ChoiceField = ({ name, hasLabel = false, choices, chosen, onChoose }: Props) => {
  const choose = async () => {
    const options = choices.map((text) => ({ text }));
    const current = options.find(({ text }) => text === chosen);
    const choice = await chooseInSheet({ label: name, choices: options, current });
    if (choice) onChoose(choice.text);
  };
  return (
    <button className={styles.choice} onClick={choose} type="button">
      <span className={hasLabel ? styles.name : undefined}>{hasLabel ? name : chosen}</span>
      {hasLabel && chosen}
      <Icon path={iconForward} size={60} />
    </button>
  );
};
