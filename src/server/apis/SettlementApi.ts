import { UserReport } from '../../domain/reports/UserReport';
import { HttpUtil } from '../HttpUtil';

export const SettlementApi = {
  /** The lottery totals of a range of days ("yyyy-MM-dd"). */
  getSettlementReport: (startDate: string, endDate: string) =>
    HttpUtil.call('get.user.settlement.report', '1.0', { startDate, endDate }, UserReport.fromJson),
};
