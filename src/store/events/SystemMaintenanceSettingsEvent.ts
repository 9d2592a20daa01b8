import type { SystemMaintenanceSettings } from '../../domain/settings/SystemMaintenanceSettings';

/** The server switched its maintenance setting. */
export class SystemMaintenanceSettingsEvent {
  constructor(readonly value: SystemMaintenanceSettings) {}
}
