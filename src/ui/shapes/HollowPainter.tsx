import styles from './HollowPainter.module.css';

interface Props {
  /** Radius of the hole, in pixels of the 1080-wide drawing. */
  readonly innerRadius: number;
}

/** Darkens the picture that it lies on, but for a round hole in the middle. */
export const HollowPainter = ({ innerRadius }: Props) => {
  const edge = `${innerRadius / 100}rem`;
  const background = `radial-gradient(circle, transparent ${edge}, var(--dim) ${edge})`;
  return <div className={styles.hollow} style={{ background }} />;
};
