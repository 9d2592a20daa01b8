import { useEffect } from 'react';
import type { SystemMaintenanceSettings } from '../domain/settings/SystemMaintenanceSettings';
import { maintenance } from '../services/startUp/maintenance';
import { Button } from '../ui/Button';
import { openCustomService } from '../ui/openCustomService';
import { Page } from '../ui/page/Page';
import maintenanceLogo from '../ui/pictures/maintenance_logo.svg';
import styles from './InMaintenance.module.css';

/** Shows that the platform is closed for maintenance. The server sends the times as texts. */
export const InMaintenance = ({
  startMaintenanceTime,
  endMaintenanceTime,
}: SystemMaintenanceSettings) => {
  useEffect(() => {
    // The push that ends the maintenance can get lost while the server restarts.
    const timer = setInterval(maintenance.reload, 30_000);
    return () => clearInterval(timer);
  }, []);

  return (
    <Page title="系统维护" left={null}>
      <div className={styles.content}>
        <img src={maintenanceLogo} alt="" />
        <h2>系统正在升级维护中</h2>
        <Button isBig onClick={openCustomService}>
          在线客服
        </Button>
        <p>
          维护开始时间: <span>{startMaintenanceTime}</span>
        </p>
        <p>
          维护结束时间: <span>{endMaintenanceTime}</span>
        </p>
      </div>
    </Page>
  );
};
