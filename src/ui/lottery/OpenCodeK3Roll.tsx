import styles from './OpenCode.module.css';
import { OpenCodeK3 } from './OpenCodeK3';

/** Three dice that roll until the result is known. Animated by CSS alone, since a list can contain many. */
export const OpenCodeK3Roll = () => (
  <span className={styles.roll} role="img" aria-label="开奖中...">
    <OpenCodeK3 code={5} />
    <OpenCodeK3 code={5} />
    <OpenCodeK3 code={5} />
  </span>
);
