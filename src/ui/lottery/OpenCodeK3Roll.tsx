import styles from './OpenCode.module.css';
import { OpenCodeK3 } from './OpenCodeK3';

/** Three dice that turn until the draw is known. A list can hold many: they turn without being drawn anew. */
export const OpenCodeK3Roll = () => (
  <span className={styles.roll} role="img" aria-label="开奖中...">
    <OpenCodeK3 code={5} />
    <OpenCodeK3 code={5} />
    <OpenCodeK3 code={5} />
  </span>
);
