import type { JsonMap } from '../../domain/json/parseJson';

/** The server switched its maintenance setting. */
export class SystemMaintenanceSettingsEvent {
  constructor(readonly value: JsonMap) {}
}
