import { openCustomService } from '../../ui/openCustomService';
import styles from './HelpLinks.module.css';

interface Props {
  readonly text: string;
  readonly isUnderlined?: boolean;
  readonly onPress: () => void;
}

/** A link to the customer service, and a second one of the page's choice on the right. */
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
