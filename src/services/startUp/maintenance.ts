import { debugLog } from '../../device/debugLog';
import type { SystemMaintenanceSettings } from '../../domain/settings/SystemMaintenanceSettings';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { eventBus } from '../../store/eventBus';
import { SystemMaintenanceSettingsEvent } from '../../store/events/SystemMaintenanceSettingsEvent';
import { continueStartUp } from './startUp';
import { changeStartUp } from './startUpState';

const takeOver = (maintenance: SystemMaintenanceSettings) => {
  changeStartUp({ maintenance });
  // What the closed platform has refused is asked for again.
  if (!maintenance.openSystemMaintenanceSettings) continueStartUp();
};

/** The platform can close for maintenance and open again at any time. */
export const followMaintenance = () => {
  eventBus.listen(SystemMaintenanceSettingsEvent, ({ value }) => takeOver(value));
};

/** Asks whether the platform has opened again: a server that restarts says so while no channel is up to hear it. */
export const checkMaintenance = async () => {
  try {
    const maintenance = await SysConfigApi.getConfig('SYSTEM_MAINTENANCE_SETTINGS');
    if (!maintenance.openSystemMaintenanceSettings) takeOver(maintenance);
  } catch {
    debugLog('the maintenance could not be checked');
  }
};
