import { useEffect } from 'react';
import type { SystemMaintenanceSettings } from '../domain/settings/SystemMaintenanceSettings';
import { maintenance } from '../services/startUp/maintenance';
import { Button } from '../ui/Button';
import { openCustomService } from '../ui/openCustomService';
import { Page } from '../ui/page/Page';
import maintenanceLogo from '../ui/pictures/maintenance_logo.svg';
import styles from './InMaintenance.module.css';

/** Says that the platform rests, and from when to when, in the server's own words. */
export const InMaintenance = ({
  startMaintenanceTime,
  endMaintenanceTime,
}: SystemMaintenanceSettings) => {
  useEffect(() => {
    // A server that restarts says so while no channel is up to hear it.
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
