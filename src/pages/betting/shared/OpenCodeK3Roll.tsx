/*
 * Cycles three dice together through a fixed run of faces, each frame turned 30 degrees further
 * than the one before it.
 */
import { AnimationImages } from '../../../ui/movement/AnimationImages';
import styles from './OpenCode.module.css';
import { OpenCodeK3 } from './OpenCodeK3';

/**
 * Frames count from 1, so frame 4 shows `faces[3]`, a 6, turned by 120 degrees.
 */
const faces = [1, 5, 3, 6, 2, 4, 5];

/** Three dice that roll until the draw is known. */
export const OpenCodeK3Roll = () => (
  <AnimationImages
    first={1}
    last={faces.length}
    duration={900}
    repeat
    drawFrame={(frame) => (
      <span className={styles.roll} role="img" aria-label="开奖中...">
        {['left', 'middle', 'right'].map((place) => (
          <span
            key={place}
            aria-hidden="true"
            style={{ transform: `rotate(${frame * 30}deg) scale(0.8)` }}
          >
            <OpenCodeK3 code={faces[frame - 1] ?? 1} />
          </span>
        ))}
      </span>
    )}
  />
);
