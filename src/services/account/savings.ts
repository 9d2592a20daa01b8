import { YebApi } from '../../server/apis/YebApi';
import { shareLoad } from '../../store/shareLoad';

/** The member's savings balance with its interest. */
export const savings = shareLoad(YebApi.getYebConfig);
