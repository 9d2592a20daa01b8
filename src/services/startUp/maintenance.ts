import { eventBus } from '../../store/eventBus';
import { SystemMaintenanceSettingsEvent } from '../../store/events/SystemMaintenanceSettingsEvent';
import { changeStartUp } from './startUpState';

/** The platform can close for maintenance and open again at any time. */
export const followMaintenance = () => {
  eventBus.listen(SystemMaintenanceSettingsEvent, ({ value }) =>
    changeStartUp({ maintenance: value }),
  );
};
