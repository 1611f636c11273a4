import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';
import { toDay } from './stationTime';

/** Today in the station's time zone, as year-month-day; changes at the station's midnight. */
export const useToday = (): string => useObservableValue(clock, toDay);
