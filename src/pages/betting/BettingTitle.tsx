import { PlayModeMenu } from '../../domain/playmodes/PlayModeMenu';
import { TitleButton } from '../../ui/page/TitleButton';
import styles from './BettingPage.module.css';
import { BettingState, type ShownPlayMode } from './BettingState';

interface Props {
  readonly state: BettingState;
  readonly isMenuOpen: boolean;
  readonly onMenu: () => void;
  readonly onSwitch: () => void;
}

/** "一肖" of "特肖正肖一肖总肖" tells enough, "直选复式" of "前三" doesn't. */
const writePlayMode = ({ sub, titleText, bettingPlayMode }: ShownPlayMode) => {
  const mode = bettingPlayMode.slice(0, -sub.name.length - 1);
  return sub.name && mode.includes(sub.name) ? sub.name : titleText;
};

/** The lottery with the play mode on the panel, which opens the menu of all, and the way to the other of the two lists. */
export const BettingTitle = ({ state, isMenuOpen, onMenu, onSwitch }: Props) => {
  const shown = BettingState.findShown(state);
  const playMode = shown ? writePlayMode(shown) : '';
  return (
    <span className={styles.title}>
      <TitleButton isOpen={isMenuOpen} onClick={onMenu}>
        <span>
          <small>{state.lottery.name}</small>
          <span data-long={playMode.length > 6}>{playMode}</span>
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
