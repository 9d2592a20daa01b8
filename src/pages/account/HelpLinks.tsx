import { openCustomService } from '../../ui/openCustomService';
import styles from './HelpLinks.module.css';

interface Props {
  readonly text: string;
  readonly isUnderlined?: boolean;
  readonly onPress: () => void;
}

/** The way to the customer service, and at the right one that the page chooses. */
export const HelpLinks = ({ text, isUnderlined = false, onPress }: Props) => (
  <div className={styles.links}>
    <button type="button" onClick={openCustomService}>
      在线客服
    </button>
    <button type="button" className={isUnderlined ? styles.underlined : ''} onClick={onPress}>
      {text}
    </button>
  </div>
);
