import { findToday } from '../device/serverClock';
import { useAppState } from '../store/useAppState';

/** The beginning of the day, as `findToday` returns it. Changes at midnight. */
export const useToday = (): Date => new Date(useAppState(({ localTime }) => findToday(localTime)));
