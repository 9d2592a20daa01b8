import { PageResult } from '../../domain/paging/PageResult';
import type { PageRequest } from '../../domain/paging/Paginator';
import { YebConfig } from '../../domain/savings/YebConfig';
import { YebLog } from '../../domain/savings/YebLog';
import { HttpUtil } from '../HttpUtil';
import { moveMoney } from '../moveMoney';

/** The savings balance, which earns interest. */
export const YebApi = {
  getYebConfig: () => HttpUtil.call('get.yeb.config', '1.0', {}, YebConfig.fromJson),

  transferIn: (money: string, googleCode: string) =>
    moveMoney('yeb.transfer.in', { money, googleCode }),

  transferOut: (money: string, googleCode: string) =>
    moveMoney('yeb.transfer.out', { money, googleCode }),

  getBalanceLogs: (
    params: PageRequest & {
      logType: '' | 'YEB_TRANSFER_IN' | 'YEB_TRANSFER_OUT' | 'YEB_PROFIT';
      timelineType: 'today' | 'yesterday' | 'sevenDays';
    },
  ) => HttpUtil.call('yeb.find.log.page', '1.0', params, PageResult.of(YebLog.fromJson)),
};
