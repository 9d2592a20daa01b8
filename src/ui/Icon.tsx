import styles from './Icon.module.css';

/** SVG paths on a grid of 24 by 24: lines, or an outline with an area that can be filled. */
export type IconPath =
  | string
  | {
      readonly area: string;
      readonly line?: string;
      /** Lines inside the area that stay visible when it is filled. */
      readonly cut?: string;
    };

interface Props {
  readonly path: IconPath;
  /** Pixels of the 1080-wide drawing: 60, 72, 84 or 96. */
  readonly size?: number;
  /** `tinted` is for icons with a caption, `filled` for the current tab. */
  readonly look?: 'plain' | 'tinted' | 'filled';
}

/** An icon, hidden from screen readers: its button or text has the name. */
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
