import type { CustomVipInfo } from '../../../domain/vip/CustomVipInfo';
import styles from './VipProgress.module.css';

/** Progress to the next VIP level, for a red background. */
export const VipProgress = ({ status }: { readonly status: CustomVipInfo }) => (
  <span className={styles.progress}>
    <span>VIP{status.currentVipLv.levelNum}</span>
    <span>{status.nextVipProgress}%</span>
    <span>VIP{status.nextVipLv.levelNum}</span>
    <progress aria-hidden="true" max={100} value={status.nextVipProgress} />
  </span>
);
