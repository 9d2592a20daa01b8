import { Icon } from '../Icon';
import { iconGames } from '../icons/main';
import { findEmblem } from './findEmblem';
import styles from './LotteryLogo.module.css';

interface Props {
  /** The path in `LotteryInfo`: "/lotteryicon/ffk3.png". */
  readonly logo: string;
  /** Pixels of the 1080-wide drawing. */
  readonly size?: number;
}

/** The emblem of a lottery. Hidden from screen readers, since the name is beside it. */
export const LotteryLogo = ({ logo, size = 150 }: Props) => {
  const emblem = findEmblem(logo);
  const length = `${size / 100}rem`;
  const box = { width: length, height: length, background: emblem?.tone };
  if (!emblem)
    return (
      <span className={styles.logo} style={box}>
        <Icon path={iconGames} size={size * 0.68} />
      </span>
    );
  const { area, line, figures, figuresPlace, isCut, tone } = emblem;
  return (
    <svg aria-hidden="true" className={styles.logo} style={box} viewBox="0 0 60 60">
      {area && <path className={styles.area} d={area} />}
      {line && <path d={line} />}
      {figures && <path d={figures} stroke={isCut ? tone : undefined} transform={figuresPlace} />}
    </svg>
  );
};
