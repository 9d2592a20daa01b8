import { DateUtil } from '../domain/time/DateUtil';
import { useAppState } from '../store/useAppState';

/** The beginning of the local day. Changes at midnight. */
export const useToday = (): Date => {
  const beginning = useAppState(({ localTime }) =>
    DateUtil.getBeginDayOfToday(new Date(localTime)).getTime(),
  );
  return new Date(beginning);
};
