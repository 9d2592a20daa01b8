import { serverNow } from '../device/serverClock';
import { DateUtil } from '../domain/time/DateUtil';
import { useAppState } from '../store/useAppState';

/** The beginning of the day by the server's clock, in the device's time zone. Changes at midnight. */
export const useToday = (): Date => {
  const beginning = useAppState(({ localTime }) =>
    DateUtil.getBeginDayOfToday(new Date(serverNow(localTime))).getTime(),
  );
  return new Date(beginning);
};
