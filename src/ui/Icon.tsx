import styles from './Icon.module.css';

/** Lines on a grid of 24 by 24, or lines around the one area that can be filled. */
export type IconPath =
  | string
  | {
      readonly area: string;
      readonly line?: string;
      /** Lines inside the area that stay visible when the icon is filled. */
      readonly cut?: string;
    };

interface Props {
  readonly path: IconPath;
  /** Pixels of the 1080-wide drawing: 60, 72, 84 or 96. */
  readonly size?: number;
  /** `tinted` for entries with a caption, `filled` for the current tab on the dark bar. */
  readonly look?: 'plain' | 'tinted' | 'filled';
}

/** An icon says nothing by itself: the button or the text around it has the name. */
export const Icon = ({ path, size = 72, look = 'plain' }: Props) => {
  const { area, line, cut } = typeof path === 'string' ? { area: '', line: path } : path;
  const length = `${size / 100}rem`;
  return (
    <svg
      aria-hidden="true"
      className={`${styles.icon} ${styles[look] ?? ''}`}
      viewBox="0 0 24 24"
      width={length}
      height={length}
    >
      {area && <path className={styles.area} d={area} />}
      {line && <path d={line} />}
      {cut && <path className={styles.cut} d={cut} />}
    </svg>
  );
};
