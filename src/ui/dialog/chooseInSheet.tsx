import { Icon, type IconPath } from '../Icon';
import { iconCheckCircle } from '../icons/common';
import { askInDialog } from './askInDialog';
import styles from './chooseInSheet.module.css';
import { useCloseDialog } from './DialogContext';

interface Choice {
  readonly text: string;
  readonly icon?: IconPath;
  /** Does something for which the sheet stays open, in place of an answer. */
  readonly act?: () => void;
}

interface Options<T> {
  /** What the choice is about, for those who can't see the page around the sheet. */
  readonly label: string;
  readonly choices: readonly T[];
  /** What is chosen now. Without it the sheet offers things to do, and "取消" below them. */
  readonly current?: T | undefined;
}

const Choices = <T extends Choice>({
  choices,
  current,
  onChoose,
}: Omit<Options<T>, 'label'> & { readonly onChoose: (choice: T) => void }) => {
  const close = useCloseDialog();
  return (
    <>
      <div className={`${styles.choices} ${current ? styles.marked : ''}`}>
        {choices.map((choice) => (
          <button
            key={choice.text}
            type="button"
            aria-current={choice.text === current?.text}
            onClick={choice.act ?? (() => onChoose(choice))}
          >
            {current && <Icon path={iconCheckCircle} size={60} />}
            {choice.icon && <Icon path={choice.icon} size={60} />}
            {choice.text}
          </button>
        ))}
      </div>
      {!current && (
        <button type="button" className={styles.cancel} onClick={close}>
          取消
        </button>
      )}
    </>
  );
};

/** Lets the user choose one of a few things in a sheet. Gives nothing when they leave it. */
export const chooseInSheet = <T extends Choice>({
  label,
  ...options
}: Options<T>): Promise<T | undefined> =>
  askInDialog<T>((answer) => <Choices {...options} onChoose={answer} />, { frame: 'sheet', label });
