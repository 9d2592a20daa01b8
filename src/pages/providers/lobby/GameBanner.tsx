import { Icon, type IconPath } from '../../../ui/Icon';
import { Swiper } from '../../../ui/movement/Swiper';
import styles from './GameBanner.module.css';

interface Props {
  readonly name: string;
  /** The pictures, in order. */
  readonly icons: readonly IconPath[];
  readonly onPress: () => void;
}

/** Opens a provider's own lobby. */
export const GameBanner = ({ name, icons, onPress }: Props) => (
  <button aria-label={name} className={styles.banner} onClick={onPress} type="button">
    <Swiper>
      {icons.map((icon, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pictures never change.
        <span className={styles.picture} key={index}>
          {name}
          <Icon path={icon} size={270} />
        </span>
      ))}
    </Swiper>
  </button>
);
