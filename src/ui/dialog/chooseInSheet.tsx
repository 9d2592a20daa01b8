import { Icon, type IconPath } from '../Icon';
import { iconCheckCircle } from '../icons/common';
import { askInDialog } from './askInDialog';
import styles from './chooseInSheet.module.css';
import { useCloseDialog } from './DialogContext';

interface Choice {
  readonly text: string;
  readonly icon?: IconPath;
  /** Runs instead of answering, and keeps the sheet open. */
  readonly act?: () => void;
}

interface Options<T> {
  /** The name of the sheet for screen readers. */
  readonly label: string;
  readonly choices: readonly T[];
  /** The selected option. Without it the sheet lists actions, with "取消" below them. */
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

/** Offers a few options in a sheet. Returns undefined if the user cancels. */
export const chooseInSheet = <T extends Choice>({
  label,
  ...options
}: Options<T>): Promise<T | undefined> =>
  askInDialog<T>((answer) => <Choices {...options} onChoose={answer} />, { frame: 'sheet', label });
