import styles from './Sticker.module.css';
import { findSticker } from './stickers';

interface Props {
  /** The name in the message, such as `mushroom/5.gif`. Unknown names show nothing. */
  readonly name: string;
  /** Stops the nodding, for lists to choose from. */
  readonly isStill?: boolean;
}

/** A sticker that fills the width of its box. */
export const Sticker = ({ name, isStill = false }: Props) => {
  const sticker = findSticker(name);
  if (!sticker) return null;
  const { caption, ground, skin, skinTone, coat, tone, face, faceY, thing } = sticker;
  return (
    <svg
      aria-label={caption}
      className={styles.sticker}
      role="img"
      style={{ background: ground }}
      viewBox="0 0 60 60"
    >
      <g transform={thing && 'translate(-4)'}>
        <g className={isStill ? undefined : styles.nodding}>
          <path d={skin} fill={skinTone ?? tone} />
          <path d={coat} fill={tone} />
          <path className={styles.face} d={face} transform={`translate(30 ${faceY})`} />
        </g>
      </g>
      {thing && (
        <path
          className={styles.thing}
          d={thing[1]}
          fill={thing[0]}
          stroke={ground}
          transform="translate(43 4)"
        />
      )}
      <text x="30" y="56">
        {caption}
      </text>
    </svg>
  );
};
