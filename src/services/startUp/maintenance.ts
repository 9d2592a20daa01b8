import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { shareLoad } from '../../store/shareLoad';
import { changeStartUp } from './startUpState';

/** The platform can close for maintenance and open again at any time. */
export const maintenance = shareLoad(() => SysConfigApi.getConfig('SYSTEM_MAINTENANCE_SETTINGS'), {
  isPublic: true,
  takeOver: (settings) => changeStartUp({ maintenance: settings }),
});
