import { PlayModeMenu } from '../../domain/playmodes/PlayModeMenu';
import { TitleButton } from '../../ui/page/TitleButton';
import styles from './BettingPage.module.css';
import { BettingState } from './BettingState';

interface Props {
  readonly state: BettingState;
  readonly isMenuOpen: boolean;
  readonly onMenu: () => void;
  readonly onSwitch: () => void;
}

/** The sub play mode on the panel, which opens the menu of all, and the way to the other of the two lists. */
export const BettingTitle = ({ state, isMenuOpen, onMenu, onSwitch }: Props) => {
  const { titleText = '', sub } = BettingState.findShown(state) ?? {};
  const subStart = titleText.length - (sub?.name.length ?? 0);
  return (
    <span className={styles.title}>
      <TitleButton isOpen={isMenuOpen} onClick={onMenu}>
        <span data-long={titleText.length > 6}>
          {titleText.slice(0, subStart)}
          <wbr />
          {titleText.slice(subStart)}
        </span>
      </TitleButton>
      {PlayModeMenu.hasLianmian(state.lottery.id) && (
        <button type="button" className={styles.switch} onClick={onSwitch}>
          {state.showLianmian ? '官方' : '两面'}
        </button>
      )}
    </span>
  );
};
