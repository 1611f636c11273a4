export interface PlaceInterface {
  locationId: number;
  coordinate: { altitude: number; latitude: number; longitude: number };
  continent: string;
  state: string;
  federalState: string;
  region: string;
  district: string;
  name: string;
  postalCodes: string[];
}

/** A weather condition, as its number in the service's tables. */
interface StatusInterface {
  id: number;
}

/** The forecast for one day. Dates without an offset are in the service's time zone. */
export interface ForecastInterface {
  date: string | number;
  status?: StatusInterface | null;
  statusMorning?: StatusInterface | null;
  statusAfternoon?: StatusInterface | null;
  statusEvening?: StatusInterface | null;
  statusNight?: StatusInterface | null;
  /** Degrees Celsius. */
  temperatureMax?: number | null;
  temperatureMin?: number | null;
  /** Per cent. */
  precipitationProbability?: number | null;
  /** Millimetres. */
  precipitation?: number | null;
}

export interface ForecastsInterface {
  /** Today comes first. */
  forecasts: ForecastInterface[];
}

export interface GetByLocationIdWithDatesInterface {
  place: PlaceInterface;
  data: ForecastsInterface;
}

export interface CurrentGetByLocationIdInterface {
  data?: { status?: StatusInterface | null; temperature?: number | null } | null;
}

export interface LocationInterface {
  latitude: number;
  longitude: number;
}

export interface StationInterface extends LocationInterface {
  name: string;
}

export interface QRXLocationInterface {
  region: string;
  locationId: number;
}

export interface SearchedLocationInterface {
  place: { searchName: string; lat: number; lon: number; name: string; locationId: number };
}

export type Day = 'todays' | 'nextDay' | 'secondDay' | 'thirdDay';

/** What the record tells of each day. */
export type DayFacts = Record<'MaxMinTemp' | 'PrecipitationProbability' | 'Precipitation', string> &
  Record<'StatusId' | 'Date', number>;

export type DayFields = { [Name in keyof DayFacts as `${Day}${Name}`]: DayFacts[Name] };

type DayNames = Record<'nextDayName' | 'secondDayName' | 'thirdDayName', string>;

export type DayTimeStatuses = Record<
  | 'todaysMorningStatusId'
  | 'todaysAfternoonStatusId'
  | 'todaysEveningStatusId'
  | 'todaysNightStatusId',
  number
>;

/** The weather of one place: now, today and on the next three days. The texts are formatted. */
export type WeatherObjectInterface = DayFields &
  DayNames &
  DayTimeStatuses & {
    region: string;
    locationId?: number;
    /** Degrees Celsius, or a placeholder text until they are known. */
    currentTemp: number | string;
    /** The time when the record was created, in milliseconds. */
    timestamp: number;
  };

export interface StormWarningInterface {
  /** The address of the page with the details. */
  url?: string;
  isWarning: boolean;
}
