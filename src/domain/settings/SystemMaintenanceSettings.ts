import { readLabel, readSwitch } from '../json/read';
import { record } from '../json/record';

/** Whether the platform is closed for maintenance, with its hours in words. */
export interface SystemMaintenanceSettings extends ReturnType<typeof fromJson> {}
const fromJson = record({
  openSystemMaintenanceSettings: readSwitch,
  startMaintenanceTime: readLabel,
  endMaintenanceTime: readLabel,
});

export const SystemMaintenanceSettings = { initial: fromJson({}), fromJson };
