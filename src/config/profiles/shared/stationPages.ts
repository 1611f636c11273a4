/*
 * Holds the entry pages of each station, looked up by station key when the services are put
 * together. The two ids are of different kinds, a uuid for one page and an editorial id for the
 * other, so they cannot be swapped.
 */
import { type StationKey } from '@/config/buildConstants';

export type StationPages = {
  /** Uuid of the station's discover page. */
  discover: string;
  /** Editorial id of the search's first page. */
  search: string;
};

/**
 * The Record type demands a row for each StationKey, so a new station without pages does not
 * compile. The rows for devazevu and qrx2 name the same search page but are separate copies;
 * changing one leaves the other alone.
 */
export const stationPages: Record<StationKey, StationPages> = {
  orbela: { discover: 'ae0e228d-c2d8-46a6-82bb-3c6312fc501a', search: 'app-suche-orbela-100' },
  vivanto: { discover: '0f18ce0d-1654-4db9-8fbf-5a883446547a', search: 'app-suche-vivanto-100' },
  qrx2: { discover: '432a5127-8655-4362-b7b7-59bb882c2d98', search: 'app-suche-qrx2-100' },
  qrx3: { discover: '28b42bcc-e9f9-4beb-a9ad-ba43ae32272a', search: 'app-suche-qrx3-100' },
  qrx4: { discover: 'ed5d369a-ba46-48f4-b4fe-924947020ff8', search: 'app-suche-qrx4-100' },
  qrx5: { discover: '52860e5d-a476-4997-afc4-3936bc625367', search: 'app-suche-qrx5-100' },
  devazevu: { discover: 'id-for-discover-ng', search: 'app-suche-qrx2-100' },
};
