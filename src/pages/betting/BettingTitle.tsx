import { PlayModeMenu } from '../../domain/playmodes/PlayModeMenu';
import { TitleButton } from '../../ui/page/TitleButton';
import styles from './BettingPage.module.css';
import type { BettingState, ShownPlayMode } from './BettingState';

interface Props {
  readonly state: BettingState;
  readonly isMenuOpen: boolean;
  readonly onMenu: () => void;
  readonly onSwitch: () => void;
}

/** Shortens "特肖正肖一肖总肖 一肖" to "一肖", but not "前三 直选复式", whose second part is ambiguous. */
const writePlayMode = ({ sub, titleText, bettingPlayMode }: ShownPlayMode) => {
  const mode = bettingPlayMode.slice(0, -sub.name.length - 1);
  return sub.name && mode.includes(sub.name) ? sub.name : titleText;
};

/** The lottery and its shown play mode, with buttons for the menu of play modes and for the other list. */
export const BettingTitle = ({ state, isMenuOpen, onMenu, onSwitch }: Props) => {
  const playMode = state.shown ? writePlayMode(state.shown) : '';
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
          {state.choice.showLianmian ? '官方' : '两面'}
        </button>
      )}
    </span>
  );
};
