import type { Json } from '../json/parseJson';
import { asMap, readLabel, readSwitch } from '../json/read';

/** Whether the platform is closed for maintenance, and from when to when in words. */
export interface SystemMaintenanceSettings {
  readonly openSystemMaintenanceSettings: boolean;
  readonly startMaintenanceTime: string;
  readonly endMaintenanceTime: string;
}

const fromJson = (json: Json): SystemMaintenanceSettings => {
  const map = asMap(json);
  return {
    openSystemMaintenanceSettings: readSwitch(map, 'openSystemMaintenanceSettings'),
    startMaintenanceTime: readLabel(map, 'startMaintenanceTime'),
    endMaintenanceTime: readLabel(map, 'endMaintenanceTime'),
  };
};

export const SystemMaintenanceSettings = { initial: fromJson({}), fromJson };
